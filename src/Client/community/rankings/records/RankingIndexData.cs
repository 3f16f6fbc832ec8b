/*
 * Maps the answer's "ranking" field to the leaders of each ranking.
 */
using Newtonsoft.Json;

namespace Requests.Http;

public sealed class RankingIndexData
{
    [JsonProperty("ranking")]
    public RankingListData? Ranking;
}
