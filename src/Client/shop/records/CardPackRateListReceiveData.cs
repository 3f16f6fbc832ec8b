/*
 * Holds the reply that ShopGachaRateListDialog turns into its sections. The JsonProperty names
 * bind the fields to the JSON, so a field can be renamed without changing the format, but its
 * attribute cannot. The nullable members may be absent, and the dialog then shows an empty list or
 * leaves the section out. Card and Shield entries share the fields of Entry.
 */
using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>What a pack holds. Rates are in percent; maps go by rarity, and below that by element.</summary>
public sealed class CardPackRateListReceiveData
{
    [JsonProperty("foil_list")]
    public FoilList? foilList;

    [JsonProperty("rarity_list")]
    public Dictionary<string, float>? rarityList;

    /// <summary>
    /// The outer key is the rarity, the inner one the element. The inner map keeps its order, and
    /// the dialog lists the elements in that order.
    /// </summary>
    [JsonProperty("rate_list")]
    public Dictionary<string, OrderedDictionary<string, RateList>>? rateList;

    /// <summary>For the place in a pack that has better rates.</summary>
    [JsonProperty("feature_rarity_list")]
    public Dictionary<string, float>? featureRarityList;

    /// <summary>
    /// Decides whether the dialog shows the featured section; when it is null, featureRarityList is
    /// not shown either.
    /// </summary>
    [JsonProperty("feature_rate_list")]
    public Dictionary<string, OrderedDictionary<string, RateList>>? featureRateList;

    /// <summary>The first tells the rarity that is guaranteed.</summary>
    [JsonProperty("special_gacha_list")]
    public SpecialGachaList[]? specialGachaList;

    /// <summary>
    /// A single flat list without rarity or element keys; null leaves out its section.
    /// </summary>
    [JsonProperty("fixed_rate_list")]
    public RateList? fixedRateList;

    public sealed class FoilList
    {
        [JsonProperty("card")]
        public float Card;

        [JsonProperty("shield")]
        public float Shield;
    }

    public sealed class RateList
    {
        [JsonProperty("card")]
        public Card[]? Card;

        [JsonProperty("shield")]
        public Shield[]? Shield;
    }

    public abstract class Entry
    {
        [JsonProperty("base_id")]
        public int BaseId;

        [JsonProperty("rarity")]
        public int rarity;

        [JsonProperty("rate")]
        public float rate;

        [JsonProperty("foil_rate")]
        public float foilRate;
    }

    public sealed class Card : Entry
    {
        [JsonProperty("card_id")]
        public int CardId;

        [JsonProperty("card_name")]
        public string cardName = "";

        /// <summary>
        /// Picks the element mark only where the list gives no element key; null then counts as 0.
        /// </summary>
        [JsonProperty("element_1")]
        public int? element1;

        [JsonProperty("element_2")]
        public int? element2;
    }

    public sealed class Shield : Entry
    {
        [JsonProperty("shield_id")]
        public int ShieldId;

        [JsonProperty("shield_name")]
        public string ShieldName = "";
    }

    public sealed class SpecialGachaList
    {
        [JsonProperty("type")]
        public int Type;

        [JsonProperty("rarity")]
        public int Rarity;

        [JsonProperty("number")]
        public int Number;

        [JsonProperty("rate")]
        public float rate;
    }
}
