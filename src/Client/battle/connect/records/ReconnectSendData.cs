using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>The room to go back into.</summary>
public sealed class ReconnectSendData
{
    [JsonProperty("room_id")]
    public long RoomId { get; set; }

    [JsonProperty("instant_reconnect")]
    public ReconnectType InstantReconnect { get; set; }
}
