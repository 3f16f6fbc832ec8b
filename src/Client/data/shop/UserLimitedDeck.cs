using Newtonsoft.Json;

/// <summary>How often the player has bought a deck that may be bought only so often.</summary>
public sealed class UserLimitedDeck
{
    [JsonProperty("purchasable_count")]
    public int PurchasableCount;

    [JsonProperty("user_purchased_count")]
    public int UserPurchasedCount;
}
