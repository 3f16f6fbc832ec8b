using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>A card's rating after the player has added theirs.</summary>
public class SetStarReceiveData
{
    [JsonProperty("star_average")]
    public float StarAverage;

    /// <summary>In half stars.</summary>
    [JsonProperty("star_round_average")]
    public float StarRoundAverage;
}
