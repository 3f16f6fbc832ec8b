using Newtonsoft.Json;

/// <summary>What all treasure boxes of a kind have in common.</summary>
public sealed class TreasureBoxMasterData
{
    [JsonProperty("open_minutes")]
    public int OpenMinutes;
}
