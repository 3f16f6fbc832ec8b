using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Server.State;

/// <summary>One document of each kind for every player.</summary>
internal sealed class Documents(Database database)
{
    private static readonly JsonSerializerOptions form = new()
    {
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepWhatIsStored, KeepUnknown } },
    };

    private static readonly ConditionalWeakTable<object, Dictionary<string, JsonElement>> unknown = [];

    /// <summary>The player's document; a new one where there is none yet. Within one piece of work it is always the same object, and its changes are saved by the commit.</summary>
    public T Load<T>(int playerId) where T : class, IDocument, new() => database.Track<T>((playerId, T.Name), () =>
    {
        var stored = database.Query("select content from documents where player_id = $1 and name = $2", row => row.GetString(0), playerId, T.Name).SingleOrDefault();
        var document = stored is null ? new T() : JsonSerializer.Deserialize<T>(stored, form)!;
        stored ??= Write(document);
        return (document, Save);

        void Save()
        {
            var content = Write(document);
            if (content != stored)
                database.Execute("insert or replace into documents (player_id, name, content) values ($1, $2, $3)", playerId, T.Name, stored = content);
        }
    });

    /// <summary>Reads a stored document as it would be loaded.</summary>
    /// <exception cref="Exception">It is damaged.</exception>
    public static IDocument Read(string name, string content) =>
        (IDocument?)JsonSerializer.Deserialize(content, Schema.Documents[name], form) ?? throw new JsonException($"{name} is empty.");

    public static string Write(IDocument document) => JsonSerializer.Serialize(document, document.GetType(), form);

    /// <summary>Whatever a property holds is saved and comes back, also where it can only be read. What is computed is not saved.</summary>
    private static void KeepWhatIsStored(JsonTypeInfo type)
    {
        foreach (var property in type.Properties.Where(property => property.Set is null).ToList())
        {
            if (type.Type.GetField($"<{property.Name}>k__BackingField", BindingFlags.Instance | BindingFlags.NonPublic) is { } field)
                property.Set = field.SetValue;
            else
                type.Properties.Remove(property);
        }
    }

    /// <summary>What a newer server has written besides stays in the document for the day when that server is back.</summary>
    private static void KeepUnknown(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object)
            return;
        var rest = type.CreateJsonPropertyInfo(typeof(Dictionary<string, JsonElement>), "");
        rest.IsExtensionData = true;
        rest.Get = record => unknown.TryGetValue(record, out var properties) ? properties : null;
        rest.Set = (record, properties) => unknown.AddOrUpdate(record, (Dictionary<string, JsonElement>)properties!);
        type.Properties.Add(rest);
    }
}
