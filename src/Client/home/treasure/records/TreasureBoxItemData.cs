using Newtonsoft.Json;

/// <summary>The boxes of one kind that are in stock.</summary>
public sealed class TreasureBoxItemData
{
    [JsonProperty("num")]
    public int Num;

    [JsonProperty("limit_at")]
    public string? strLimitAt;

    [JsonProperty("master")]
    public TreasureBoxMasterData Master = new();

    /// <summary>Until when they keep; the smallest date where they do for ever.</summary>
    [JsonIgnore]
    public DateTime LimitAt => ServerTime.Parse(strLimitAt) ?? DateTime.MinValue;
}
