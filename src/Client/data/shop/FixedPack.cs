using Engine;
using Newtonsoft.Json;

/// <summary>A pack on sale whose cards are known. Its banners are files of the resource host.</summary>
public sealed class FixedPack : CardSetOffer
{
    [JsonProperty("id")]
    public int Id;

    /// <summary>How many a player may buy; 0 for any number.</summary>
    [JsonProperty("purchaseable_count")]
    public int PurchasableCount;

    [JsonProperty("user_purchased_count")]
    public int UserPurchasedCount;

    /// <summary>The page that describes it.</summary>
    [JsonProperty("webview_url")]
    public string? WebviewUrl;

    public override int? Remaining => PurchasableCount > 0 ? PurchasableCount - GameDatabase.Player.UserLimitedFixedPack.GetValueOrDefault(Id, this).UserPurchasedCount : null;

    public override string DescribeAmount(int count) => Localization.Format("Shop/shop_93", count);
}
