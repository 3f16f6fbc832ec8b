/*
 * Maps the room, address, token and battle type once for the create, solo, reconnect and watching
 * answers that derive from it.
 */
using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>What lets the player into a room.</summary>
public class RoomTicket
{
    [JsonProperty("room_id")]
    public long RoomId { get; set; }

    [JsonProperty("url")]
    public string Url { get; set; } = "";

    [JsonProperty("token")]
    public string Token { get; set; } = "";

    [JsonProperty("battle_type")]
    public BattleType BattleType { get; set; }
}
