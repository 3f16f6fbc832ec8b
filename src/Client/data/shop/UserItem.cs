using Newtonsoft.Json;

/// <summary>Something that the player owns a number of.</summary>
public sealed class UserItem
{
    [JsonProperty("user_item_id")]
    public int UserItemId;

    [JsonProperty("user_id")]
    public int UserId;

    [JsonProperty("type")]
    public RewardType Type;

    [JsonProperty("master_id")]
    public int MasterId;

    [JsonProperty("num")]
    public int Num;

    /// <summary>When it runs out, if ever.</summary>
    [JsonProperty("limit_at")]
    public DateTime? LimitAt;
}
