/*
 * Rewrites the payload of a JSON answer so that it still parses but surprises its reader. Of
 * leaves the rest of the envelope alone and picks between AddKeys, which changes the nodes in
 * place, and ChangeTypes, which builds new ones.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Server.Faults;

/// <summary>Answers that can be read but are not what the game expects.</summary>
internal static class StrangeJson
{
    public static byte[] Of(byte[] answer, FaultKind kind)
    {
        if (JsonNode.Parse(answer) is not JsonObject envelope)
            return answer;
        var payload = envelope["payload"];
        if (kind == FaultKind.UnknownKeys)
            AddKeys(payload);
        else
            envelope["payload"] = ChangeTypes(payload);
        return JsonSerializer.SerializeToUtf8Bytes(envelope);
    }

    private static void AddKeys(JsonNode? node)
    {
        switch (node)
        {
            case JsonObject record:
                foreach (var (_, value) in record)
                    AddKeys(value);
                // Inserted after the loop, because an object must not change while it is being
                // enumerated.
                record.Insert(0, "key_of_tomorrow", new JsonObject { ["list"] = new JsonArray(1, "two", null) });
                break;
            case JsonArray list:
                foreach (var value in list)
                    AddKeys(value);
                break;
        }
    }

    /// <summary>
    /// Keys and nulls stay and lists aren't entered: {"a":1,"b":"x","c":[2],"d":null} becomes
    /// {"a":"text","b":[1],"c":true,"d":null}.
    /// </summary>
    private static JsonNode? ChangeTypes(JsonNode? node) => node switch
    {
        JsonObject record => new JsonObject(record.Select(entry => KeyValuePair.Create(entry.Key, ChangeTypes(entry.Value)))),
        JsonArray => JsonValue.Create(true),
        JsonValue value when value.GetValueKind() == JsonValueKind.String => new JsonArray(1),
        JsonValue => JsonValue.Create("text"),
        null => null,
        _ => node.DeepClone(),
    };
}
