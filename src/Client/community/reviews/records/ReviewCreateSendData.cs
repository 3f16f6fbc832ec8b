/*
 * Carries a review's stars and text, with a deck ID that may be null.
 */
using Newtonsoft.Json;

namespace Requests.Http;

public sealed class ReviewCreateSendData
{
    [JsonProperty("star")]
    public int Star;

    [JsonProperty("text")]
    public string? Text;

    [JsonProperty("deck_id")]
    public int? DeckId;
}
