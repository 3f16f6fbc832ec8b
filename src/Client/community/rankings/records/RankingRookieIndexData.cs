/*
 * Holds the rookie terms of an answer, null when it has none.
 */
using Newtonsoft.Json;

namespace Requests.Http;

public sealed class RankingRookieIndexData
{
    [JsonProperty("ranking")]
    public RankingRookieData[]? Ranking;
}
