/*
 * Carries the grade and level from which a row's emblem is set up.
 */
using Newtonsoft.Json;

namespace Requests.Http;

public sealed class RankingRank
{
    [JsonProperty("grade")]
    public int Grade;

    [JsonProperty("level")]
    public int Level;
}
