/*
 * Adds the player's new review to the averages it inherits.
 */
using Newtonsoft.Json;

namespace Requests.Http;

public sealed class ReviewCreateReceiveData : SetStarReceiveData
{
    [JsonProperty("my_comment")]
    public CardDetailReceiveData.Comment? MyComment;
}
