using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>The player's treasure boxes and keys.</summary>
public sealed class TreasureBoxEntry
{
    /// <summary>The slots that are taken.</summary>
    [JsonProperty("in_progress")]
    public InProgressData[]? InProgress;

    /// <summary>The stock.</summary>
    [JsonProperty("treasure_box_items")]
    public TreasureBoxItemData[]? TreasureBoxItems;

    [JsonProperty("treasure_box_key_num")]
    public int TreasureBoxKeyNum;
}
