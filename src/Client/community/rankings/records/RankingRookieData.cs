using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>The leaders among those who have begun to play in one term.</summary>
public sealed class RankingRookieData
{
    [JsonProperty("date")]
    public string? Date;

    [JsonProperty("begin_date")]
    public string? BeginDate;

    [JsonProperty("end_date")]
    public string? EndDate;

    [JsonProperty("ranking")]
    public RankingDetails? Rankings;
}
