/*
 * The body sent when a review is liked, unliked or reported.
 */
using Newtonsoft.Json;

namespace Requests.Http;

public sealed class ReviewCommonSendData(int reviewId)
{
    [JsonProperty("review_id")]
    public int ReviewId = reviewId;
}
