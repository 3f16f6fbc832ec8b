/*
 * A banner with the card pack it leads to; bannerUrl stays null when the JSON has none.
 */
using Newtonsoft.Json;

public sealed class ShopTopBanner
{
    [JsonProperty("shop_top_banner_id")]
    public int shopTopBannerId;

    [JsonProperty("shop_top_banner_type")]
    public int shopTopBannerType;

    /// <summary>The card pack that it leads to.</summary>
    [JsonProperty("master_id")]
    public int masterId;

    [JsonProperty("banner_url")]
    public string? bannerUrl;
}
