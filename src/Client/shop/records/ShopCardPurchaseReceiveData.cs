using Newtonsoft.Json;

namespace Requests.Http;

public sealed class ShopCardPurchaseReceiveData
{
    /// <summary>The cards of each pack, in the order of their places.</summary>
    [JsonProperty("user_card_pack", Required = Required.Always)]
    public OrderedDictionary<string, UserCardPack>[] userCardPack = [];

    [JsonProperty("user_data", Required = Required.Always)]
    public ShopUserData userData = new();

    /// <summary>The copies that were drawn, not those that the player owns.</summary>
    [JsonProperty("user_cards")]
    public UserCardData[]? Cards;

    /// <summary>Likewise.</summary>
    [JsonProperty("user_shields")]
    public UserShieldData[]? Shields;

    [JsonProperty("gacha")]
    public GachaData? gacha;
}
