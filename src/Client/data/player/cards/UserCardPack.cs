using Newtonsoft.Json;

/// <summary>One card or shield out of an opened pack.</summary>
public sealed class UserCardPack
{
    /// <summary>1 for a card, anything else for a shield.</summary>
    [JsonProperty("cardType")]
    public int CardType;

    [JsonProperty("cardId")]
    public int CardId;

    [JsonProperty("cardBaseId")]
    public int CardBaseId;

    [JsonProperty("shieldId")]
    public int ShieldId;

    [JsonProperty("shieldBaseId")]
    public int ShieldBaseId;

    [JsonProperty("rarity")]
    public int Rarity;

    [JsonProperty("isFoil")]
    public bool IsFoil;
}
