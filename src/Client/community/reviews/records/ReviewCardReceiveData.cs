using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>A page of a card's reviews.</summary>
public sealed class ReviewCardReceiveData : SetStarReceiveData
{
    [JsonProperty("base_id")]
    public int BaseId;

    /// <summary>How many there are on all pages.</summary>
    [JsonProperty("review_num")]
    public int ReviewNum;

    [JsonProperty("reviews")]
    public CardDetailReceiveData.Comment?[]? Review;
}
