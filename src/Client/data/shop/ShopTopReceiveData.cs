using Newtonsoft.Json;

/// <summary>All that the shop offers. Numbers that are flags are on at 1; dates are by the server's clock.</summary>
[JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class ShopTopReceiveData
{
    [JsonProperty("user_data")]
    public UserData? userData;

    [JsonProperty("user_limited_card_pack")]
    public UserLimitedCardPack[] userLimitedCardPack = [];

    [JsonProperty("user_item")]
    public UserItem[] userItem = [];

    [JsonProperty("card_pack")]
    public CardPack[] cardPack = [];

    [JsonProperty("fixed_pack")]
    public FixedPack[] FixedPack = [];

    [JsonProperty("ticket")]
    public Ticket[] ticket = [];

    [JsonProperty("shop_deck")]
    public ShopDeck[] shopDeck = [];

    [JsonProperty("shop_item")]
    public ShopItem[] shopItem = [];

    [JsonProperty("shop_recommend")]
    public ShopRecommend[] shopRecommend = [];

    [JsonProperty("shop_top_banner")]
    public ShopTopBanner[] shopTopBanner = [];

    [JsonProperty("shop_burn")]
    public ShopBurn[] shopBurn = [];

    public sealed class UserData : ShopUserData
    {
        [JsonProperty("user_register_date")]
        public DateTime userRegisterDate;
    }

    public sealed class CardPack
    {
        [JsonProperty("card_pack_id")]
        public int cardPackId;

        [JsonProperty("card_pack_type")]
        public CardPackType cardPackType;

        [JsonProperty("card_pack_name")]
        public string cardPackName = "";

        [JsonProperty("purchase_type")]
        public int PurchaseType;

        [JsonProperty("display_sort_key")]
        public int DisplaySortKey;

        [JsonProperty("is_new")]
        public int IsNew;

        [JsonProperty("is_sale")]
        public int IsSale;

        /// <summary>No address, but the name of a picture in the shop's bundle.</summary>
        [JsonProperty("normal_image_url")]
        public string? NormalImageUrl;

        [JsonProperty("banner_url_1")]
        public string? BannerUrl1;

        [JsonProperty("banner_url_2")]
        public string? BannerUrl2;

        [JsonProperty("banner_url_3")]
        public string? BannerUrl3;

        [JsonProperty("banner_url_4")]
        public string? BannerUrl4;

        [JsonProperty("banner_url_5")]
        public string? BannerUrl5;

        /// <summary>Goes back to the server with a purchase.</summary>
        [JsonProperty("limited_sale_type")]
        public int LimitedSaleType;

        [JsonProperty("limited_within_hour_after_installed_register")]
        public int LimitedWithinHourAfterInstalledRegister;

        [JsonProperty("limited_within_hour_after_installed_register_flag")]
        public int LimitedWithinHourAfterInstalledRegisterFlag;

        [JsonProperty("limited_one_purchase_flag")]
        public int LimitedOnePurchaseFlag;

        /// <summary>How often it may be bought; 0 for any number of times.</summary>
        [JsonProperty("limited_purchase_count")]
        public int LimitedPurchaseCount;

        [JsonProperty("limited_end_date")]
        public DateTime? LimitedEndDate;

        [JsonProperty("limited_date_flag")]
        public int LimitedDateFlag;

        /// <summary>The first gives the price that the catalogue shows.</summary>
        [JsonProperty("variation")]
        public Variation[] variation = [];

        /// <summary>Above 0 where it has a story.</summary>
        [JsonProperty("chapter_id")]
        public int ChapterId;

        [JsonProperty("description")]
        public string? Description;

        [JsonProperty("story_banner_url")]
        public string? StoryBannerUrl;

        [JsonProperty("story_image_card_id")]
        public int StoryImageCardId;

        public string?[] GetBanners() => [BannerUrl1, BannerUrl2, BannerUrl3, BannerUrl4, BannerUrl5];

        /// <summary>When the sale ends for a player who has registered at a time, if ever.</summary>
        public DateTime? EndFor(DateTime registered) =>
            LimitedWithinHourAfterInstalledRegisterFlag == 1 ? registered.AddHours(LimitedWithinHourAfterInstalledRegister) : LimitedDateFlag == 1 ? LimitedEndDate : null;
    }

    /// <summary>One way to buy a card pack.</summary>
    public sealed class Variation
    {
        [JsonProperty("variation_type")]
        public CardPackVariationType variationType;

        [JsonProperty("card_pack_variation_id")]
        public int cardPackVariationId;

        [JsonProperty("crystal_payment_type")]
        public CrystalPaymentType crystalPaymentType;

        /// <summary>The price, in crystals or in tickets.</summary>
        [JsonProperty("crystal_payment_amount")]
        public int crystalPaymentAmount;

        [JsonProperty("special_gacha_type")]
        public int SpecialGachaType;

        /// <summary>The rarity of the cards that are certain to be in it.</summary>
        [JsonProperty("special_gacha_rarity")]
        public int SpecialGachaRarity;

        [JsonProperty("special_gacha_card_number")]
        public int SpecialGachaCardNumber;

        [JsonProperty("daily_purchase_limit")]
        public int DailyPurchaseLimit;

        /// <summary>How often the player has bought it today.</summary>
        [JsonProperty("daily_purchase_num")]
        public int DailyPurchaseNum;
    }

    /// <summary>A pack that is had for tickets.</summary>
    public sealed class Ticket
    {
        [JsonProperty("card_pack_ticket")]
        public CardPackTicket CardPackTicket = new();

        [JsonProperty("card_pack")]
        public CardPack CardPack = new();
    }

    public sealed class CardPackTicket
    {
        /// <summary>How recommendations name it.</summary>
        [JsonProperty("shop_item_id")]
        public int ShopItemId;

        [JsonProperty("shop_item_type")]
        public int ShopItemType;

        /// <summary>That of the ticket among the player's items.</summary>
        [JsonProperty("master_id")]
        public int MasterId;

        [JsonProperty("shop_item_name")]
        public string? ShopItemName;

        [JsonProperty("sales_point_description")]
        public string? SalesPointDescription;

        [JsonProperty("detail_description")]
        public string? DetailDescription;

        [JsonProperty("crystal_payment_type")]
        public CrystalPaymentType CrystalPaymentType;

        [JsonProperty("crystal_payment_amount")]
        public int CrystalPaymentAmount;

        [JsonProperty("card_pack_ticket_id")]
        public int CardPackTicketId;

        [JsonProperty("card_pack_variation_id")]
        public int CardPackVariationId;
    }
}
