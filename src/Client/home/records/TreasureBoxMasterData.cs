using Newtonsoft.Json;

/// <summary>What all treasure boxes of a kind have in common.</summary>
public sealed class TreasureBoxMasterData
{
    [JsonProperty("treasure_box_id")]
    public int TreasureBoxId;

    [JsonProperty("name")]
    public string? Name;

    [JsonProperty("open_minutes")]
    public int OpenMinutes;

    /// <summary>The name of its pictures.</summary>
    [JsonProperty("resource_id")]
    public string? ResourceId;

    [JsonProperty("effect_id")]
    public int EffectId;
}
