using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>What lets a spectator into a room.</summary>
public sealed class WatchingStartReceiveData : RoomTicket
{
    /// <summary>The spectator's id in the room.</summary>
    [JsonProperty("user_id")]
    public int UserId { get; set; }
}
