using Newtonsoft.Json;

/// <summary>A player in a list of follows, of search results or of a guild's members.</summary>
public class FollowUserData : ReceiveUserBase
{
    [JsonProperty("rating_point")]
    public int? RP;

    [JsonProperty("battle_point")]
    public int BP;

    /// <summary>A second rating, which nothing shows.</summary>
    [JsonProperty("ration_point")]
    public int? RatingPoint;

    [JsonProperty("last_accessed_at")]
    public DateTime LastAccessedAt;

    [JsonProperty("in_battle")]
    public bool InBattle;

    /// <summary>Whether that battle may be watched.</summary>
    [JsonProperty("public")]
    public bool Public;

    [JsonProperty("battle_type")]
    public BattleType BattleType;

    [JsonProperty("room_id")]
    public long RoomId;

    /// <summary>Whether the row offers to watch. The list decides it, never the server.</summary>
    [JsonIgnore]
    public bool ShowWatchButton;
}
