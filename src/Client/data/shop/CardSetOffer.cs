using Newtonsoft.Json;

/// <summary>Known cards on sale: a deck or a fixed pack. Numbers that are flags are on at 1.</summary>
public abstract class CardSetOffer : IGoods
{
    [JsonProperty("name")]
    public string Name = "";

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

    /// <summary>How many more the player may buy; null where there is no limit.</summary>
    public abstract int? Remaining { get; }

    public CrystalPaymentType PaymentType => TollOnly == 1 ? CrystalPaymentType.tollCrystalOnly : CrystalPaymentType.freeTollCrystal;

    string IGoods.Title => Name;

    string? IGoods.Picture => LineupImage;

    int IGoods.BasePrice => Price;

    public abstract string DescribeAmount(int count);
}
