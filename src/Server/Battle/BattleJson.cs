/*
 * Reads and writes JSON with one shared set of options, so that what Write produces follows the
 * same rules as Read. Shape adjusts the contract of each object type as the serializer first meets
 * it.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Server.Battle.Rules;

namespace Server.Battle;

/// <summary>How scenario files and stored battles are written: members in camel case, and the kind of a choice under "do".</summary>
internal static class BattleJson
{
    /// <summary>
    /// Reading is strict: an unknown member, a missing required constructor value or a null where
    /// none is allowed throws instead of passing unnoticed.
    /// </summary>
    private static readonly JsonSerializerOptions form = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        ReadCommentHandling = JsonCommentHandling.Skip,
        Converters = { new JsonStringEnumConverter() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { Shape } },
    };

    public static T Read<T>(string text) => JsonSerializer.Deserialize<T>(text, form)!;

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, form);

    private static void Shape(JsonTypeInfo info)
    {
        if (info.Kind != JsonTypeInfoKind.Object)
            return;
        // Members without a setter are computed from others and are left out. The copy is needed
        // because the loop removes from the list it goes through.
        foreach (var computed in info.Properties.Where(property => property.Set is null).ToList())
            info.Properties.Remove(computed);
        if (info.Type != typeof(Choice))
            return;
        info.PolymorphismOptions = new JsonPolymorphismOptions { TypeDiscriminatorPropertyName = "do" };
        // A nested type named Foo is written as "foo", so renaming one makes texts already written
        // with it unreadable.
        foreach (var kind in typeof(Choice).GetNestedTypes())
            info.PolymorphismOptions.DerivedTypes.Add(new JsonDerivedType(kind, kind.Name.ToLowerInvariant()));
    }
}
