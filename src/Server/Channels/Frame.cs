using System.Text.Json.Serialization;

namespace Server.Channels;

/// <summary>One message on a socket, in either direction. A payload that has come in is a JSON element.</summary>
internal sealed record Frame(
    [property: JsonPropertyName("topic")] string Topic,
    [property: JsonPropertyName("event")] string Event,
    [property: JsonPropertyName("ref"), JsonIgnore(Condition = JsonIgnoreCondition.Never)] string? Ref,
    [property: JsonPropertyName("payload")] object Payload)
{
    public Frame Reply(string status) => new(Topic, "phx_reply", Ref, new { status, response = new { } });
}
