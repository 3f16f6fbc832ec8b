using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Server.Api;

/// <summary>How the contract stands in code. Requests are records whose members carry the keys in C# spelling; answers are written with the very keys.</summary>
internal static class Contract
{
    private static readonly JsonSerializerOptions requests = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
    };

    private static readonly JsonSerializerOptions answers = new()
    {
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    /// <exception cref="JsonException">A key is missing or holds something else.</exception>
    public static T Read<T>(JsonElement payload) =>
        HasGap(payload) ? throw new JsonException("a list holds null") : payload.Deserialize<T>(requests) ?? throw new JsonException("there is no payload");

    public static byte[] Write(object answer) => JsonSerializer.SerializeToUtf8Bytes(answer, answers);

    /// <summary>The serializer keeps null out of members, but not out of lists.</summary>
    private static bool HasGap(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.Array => value.EnumerateArray().Any(item => item.ValueKind == JsonValueKind.Null || HasGap(item)),
        JsonValueKind.Object => value.EnumerateObject().Any(member => HasGap(member.Value)),
        _ => false,
    };
}
