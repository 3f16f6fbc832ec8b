using Game.Items;
using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>What the server tells of a practice and of a puzzle alike.</summary>
public abstract class SoloListEntry
{
    [JsonProperty("name")]
    public string Name { get; set; } = "";

    [JsonProperty("description")]
    public string Description { get; set; } = "";

    [JsonProperty("winning_condition")]
    public string WinningCondition { get; set; } = "";

    [JsonProperty("battle_scenario_id")]
    public int BattleScenarioId { get; set; }

    [JsonProperty("rewards")]
    public ItemData[] Rewards { get; set; } = [];
}
