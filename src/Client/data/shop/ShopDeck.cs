using Engine;
using Newtonsoft.Json;

/// <summary>A ready-made deck on sale.</summary>
public sealed class ShopDeck : CardSetOffer
{
    [JsonProperty("shop_deck_id")]
    public int ShopDeckId;

    /// <summary>How many a player may buy; 0 for any number.</summary>
    [JsonProperty("purchasable_count")]
    public int PurchasableCount;

    [JsonProperty("user_purchased_count")]
    public int? userPurchasedCount;

    public override int? Remaining =>
        PurchasableCount > 0 ? PurchasableCount - (GameDatabase.Player.UserLimitedDeck.GetValueOrDefault(ShopDeckId)?.UserPurchasedCount ?? userPurchasedCount ?? 0) : null;

    public override string DescribeAmount(int count) => Localization.Format("Shop/shop_86", count);
}
