/*
 * An item of the shop's catalogue, filled from JSON and usable wherever IGoods is expected. IsKey
 * decides the source of title, description and picture: localized texts and a fixed picture name
 * for keys, the server's fields for the rest. Price and payment type are explicit implementations,
 * reached only through an IGoods reference.
 */
using Engine;
using Game.Shop;
using Newtonsoft.Json;

/// <summary>An item on sale. The game has words and a picture of its own for keys; for all else it takes the server's.</summary>
public sealed class ShopItem : IGoods
{
    [JsonProperty("shop_item_id")]
    public int shopItemId;

    [JsonProperty("shop_item_type")]
    public RewardType shopItemType;

    [JsonProperty("master_id")]
    public int masterId;

    [JsonProperty("shop_item_name")]
    public string? shopItemName;

    [JsonProperty("sales_point_description")]
    public string? salesPointDescription;

    [JsonProperty("detail_description")]
    public string? detailDescription;

    [JsonProperty("crystal_payment_type")]
    public CrystalPaymentType crystalPaymentType;

    [JsonProperty("crystal_payment_amount")]
    public int crystalPaymentAmount;

    [JsonProperty("is_new")]
    public int IsNew;

    [JsonProperty("is_sale")]
    public int IsSale;

    [JsonProperty("display_sort_key")]
    public int DisplaySortKey;

    [JsonProperty("is_recommend")]
    public int IsRecommend;

    [JsonProperty("recommend_image_url")]
    public string? RecommendImageUrl;

    [JsonProperty("normal_image_url")]
    public string? NormalImageUrl;

    [JsonProperty("big_image_url")]
    public string? BigImageUrl;

    public bool IsKey => shopItemType == RewardType.Key;

    /// <summary>
    /// The ?? belongs to the second branch alone: a key ignores shopItemName, and another item
    /// without a name gets an empty string.
    /// </summary>
    public string Title => IsKey ? Localization.Get("Item/Item_1") : shopItemName ?? "";

    public string Description => IsKey ? Localization.Get("Item/Item_2") : detailDescription ?? "";

    /// <summary>
    /// Unlike Title and Description this can be null, namely for an item other than a key that has
    /// no NormalImageUrl.
    /// </summary>
    public string? Picture => IsKey ? "UI_Shop_Icon_Key" : NormalImageUrl;

    int IGoods.BasePrice => crystalPaymentAmount;

    CrystalPaymentType IGoods.PaymentType => crystalPaymentType;

    public string DescribeAmount(int count) => ShopText.With(count, "Shop/shop_7");
}
