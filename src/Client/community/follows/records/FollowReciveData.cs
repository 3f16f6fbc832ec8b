using Newtonsoft.Json;

/// <summary>A list of follows, or the players that a search has found.</summary>
public sealed class FollowReciveData
{
    [JsonProperty("total_num")]
    public int TotalNum;

    [JsonProperty("users")]
    public FollowUserData[]? Users;
}
