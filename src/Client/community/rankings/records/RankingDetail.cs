using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>A player or a guild in a ranking.</summary>
public sealed class RankingDetail
{
    /// <summary>Empty for a guild.</summary>
    [JsonProperty("open_id")]
    public string? OpenId;

    [JsonProperty("guild_id")]
    public string? GuildId;

    [JsonProperty("name")]
    public string? Name;

    [JsonProperty("plate_id")]
    public int PlateId;

    [JsonProperty("level")]
    public int Level;

    [JsonProperty("rank")]
    public RankingRank? Rank;

    [JsonProperty("point")]
    public int Point;
}
