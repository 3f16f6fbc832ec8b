using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>The battle in which the player is.</summary>
public sealed class CurrentRoomReceiveData
{
    [JsonProperty("status")]
    public int Status { get; set; }

    /// <summary>Null when they are in none.</summary>
    [JsonProperty("room_id")]
    public long? RoomId { get; set; }

    [JsonProperty("battle_status")]
    public CurrentBattleStatus BattleStatus { get; set; }

    [JsonProperty("battle_type")]
    public BattleType BattleType { get; set; }

    [JsonProperty("battle_scenario_id")]
    public int? BattleScenarioId { get; set; }
}
