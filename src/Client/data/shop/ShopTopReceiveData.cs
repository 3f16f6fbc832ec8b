using Newtonsoft.Json;

/// <summary>All that the shop offers.</summary>
public sealed class ShopTopReceiveData
{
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
}
