/*
 * Refers to an offer by its list and id instead of repeating its data.
 */
using Newtonsoft.Json;

public sealed class ShopRecommend
{
    [JsonProperty("type")]
    public RecommendType Type;

    /// <summary>The id of the offer.</summary>
    [JsonProperty("master_id")]
    public int MasterId;

    [JsonProperty("sort_key")]
    public int SortKey;
}
