using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>The battle in which the player is.</summary>
public sealed class CurrentRoomReceiveData
{
    /// <summary>Null when he is in none.</summary>
    [JsonProperty("room_id")]
    public long? RoomId { get; set; }
}
