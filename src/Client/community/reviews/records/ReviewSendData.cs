using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>Which page of reviews is wanted.</summary>
public sealed class ReviewSendData(int offset, int limit, string order, int star) : ReviewDeleteSendData(offset, limit, order, star)
{
    [JsonProperty("deck_only", Order = 1)]
    public int DeckOnly;
}
