using Newtonsoft.Json;

/// <summary>A pack on sale whose cards are known. Numbers that are flags are on at 1.</summary>
public sealed class FixedPack
{
    [JsonProperty("id")]
    public int Id;

    [JsonProperty("name")]
    public string? Name;

    /// <summary>Whether only paid crystals buy it.</summary>
    [JsonProperty("toll_only")]
    public int TollOnly;

    [JsonProperty("display_order")]
    public int DisplayOrder;

    [JsonProperty("is_new")]
    public int IsNew;

    [JsonProperty("is_sale")]
    public int IsSale;

    [JsonProperty("lineup_image")]
    public string? LineupImage;

    [JsonProperty("banner_urls")]
    public string[]? BannerUrls;

    [JsonProperty("end_at")]
    public DateTime? EndAt;

    /// <summary>In crystals.</summary>
    [JsonProperty("price")]
    public int Price;

    /// <summary>How often a player may buy it; 0 for any number of times.</summary>
    [JsonProperty("purchaseable_count")]
    public int PurchasableCount;

    [JsonProperty("user_purchased_count")]
    public int UserPurchasedCount;

    /// <summary>The page that describes it.</summary>
    [JsonProperty("webview_url")]
    public string? WebviewUrl;
}
