using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>The way back into a room.</summary>
public sealed class ReconnectReceiveData : RoomTicket
{
    [JsonProperty("battle_scenario_id")]
    public int? BattleScenarioId { get; set; }
}
