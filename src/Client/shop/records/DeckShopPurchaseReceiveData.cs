/*
 * Adds the optional deck to the user data, cards and shields inherited from the fixed pack reply.
 */
using Newtonsoft.Json;

namespace Requests.Http;

public sealed class DeckShopPurchaseReceiveData : FixedPackPurchaseReceiveData
{
    [JsonProperty("deck")]
    public DeckEntry? Deck;
}
