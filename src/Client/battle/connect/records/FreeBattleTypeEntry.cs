/*
 * Maps one entry of the freeBattles array in FreeBattleSoloIndexReceiveData from JSON, with the
 * keys fixed by the attributes so that properties can be renamed without changing the format.
 */
using Game.Items;
using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>One level of the computer.</summary>
public sealed class FreeBattleTypeEntry
{
    [JsonProperty("free_battle_id")]
    public int FreeBattleId { get; set; }

    [JsonProperty("level")]
    public int Level { get; set; }

    [JsonProperty("name")]
    public string Name { get; set; } = "";

    [JsonProperty("description")]
    public string Description { get; set; } = "";

    /// <summary>Whether the player has won at this level.</summary>
    [JsonProperty("clear")]
    public bool IsClear { get; set; }

    [JsonProperty("battle_scenario_id")]
    public int BattleScenarioId { get; set; }

    /// <summary>
    /// Stays an empty array when the key is missing, so it can be looped over.
    /// </summary>
    [JsonProperty("rewards")]
    public ItemData[] Rewards { get; set; } = [];
}
