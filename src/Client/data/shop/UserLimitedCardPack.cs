using Newtonsoft.Json;

/// <summary>How often the player has bought a card pack that may be bought only so often.</summary>
public sealed class UserLimitedCardPack
{
    [JsonProperty("card_pack_id")]
    public int CardPackId;

    [JsonProperty("card_pack_variation_id")]
    public int CardPackVariationId;

    [JsonProperty("limited_purchase_count")]
    public int LimitedPurchaseCount;

    [JsonProperty("used_count")]
    public int UsedCount;
}
