using Brannock.Serialization;
using Newtonsoft.Json;

namespace Brannock.Relay;

/// <summary>One frame of the channel protocol. The payload of a received one stays text until somebody asks for it.</summary>
public sealed class RelayMessage : IJsonSerialize
{
    /// <summary>Writes an empty object and reads any.</summary>
    public static readonly IJsonSerialize EmptyPayload = new NoPayload();

    private string? topic;
    private string? @event;
    private string? @ref;
    private IJsonSerialize payload = EmptyPayload;

    public enum OutBoundEvent
    {
        phx_join,
        phx_leave,
    }

    public enum InBoundEvent
    {
        phx_reply,
        phx_close,
        phx_error,
    }

    public string Topic => topic ?? "";

    public string Event => @event ?? "";

    /// <summary>Ties a reply to its push; absent in heartbeats and in what the server sends of its own accord.</summary>
    public string? Ref => @ref;

    /// <summary>The whole frame as it came.</summary>
    public string? RawJson { get; private set; }

    public static RelayMessage Create(string topic, string @event, string? @ref, IJsonSerialize? payload) =>
        new() { topic = topic, @event = @event, @ref = @ref, payload = payload ?? EmptyPayload };

    public static RelayMessage Create(string rawJson) => new() { RawJson = rawJson };

    public void SetRawJson(string json) => RawJson = json;

    /// <summary>A reader whose next read yields the payload; nothing when the frame has none.</summary>
    public JsonReader? GetPayloadJsonReader() => OpenAt(RawJson, "payload");

    /// <summary>Answers whether the frame has a payload. One that is no object gives no record.</summary>
    public bool TryDeserializePayload<T>(out T? record)
        where T : IJsonSerialize, new()
    {
        record = default;
        using var reader = GetPayloadJsonReader();
        if (reader is null)
            return false;
        record = JsonDataReader.Deserialize<T>(reader);
        return true;
    }

    public void Serialize(IJsonWriter writer)
    {
        writer.Write("topic", topic);
        writer.Write("event", @event);
        writer.Write("ref", @ref);
        writer.Write("payload", payload);
    }

    public bool Deserialize(IJsonReader reader) =>
        reader.Read("topic", out topic) || reader.Read("event", out @event) || reader.Read("ref", out @ref);

    /// <summary>Reads from inside a frame up to the payload, which the next read then yields.</summary>
    public void Deserialize(JsonReader reader)
    {
        while (ReadJsonUtl.ReadNextProperty(reader, out var name) && name != "payload")
        {
            if (name == "topic")
                topic = reader.ReadAsString();
            else if (name == "event")
                @event = reader.ReadAsString();
            else if (name == "ref")
                @ref = reader.ReadAsString();
            else
                reader.Skip();
        }
    }

    public override string ToString() => RawJson is null ? Topic : JsonMapper.ToText(JsonMapper.Parse(RawJson), true);

    internal static JsonReader? OpenAt(string? json, string key)
    {
        if (json is null)
            return null;
        var reader = JsonTokens.Read(json);
        return ReadJsonUtl.ReadUntil(reader, key) ? reader : null;
    }

    private sealed class NoPayload : IJsonSerialize
    {
        public void Serialize(IJsonWriter writer)
        {
        }

        public bool Deserialize(IJsonReader reader) => false;
    }
}
