using Newtonsoft.Json;

namespace Requests.Http;

public class FixedPackPurchaseReceiveData
{
    [JsonProperty("user_data", Required = Required.Always)]
    public ShopUserData UserData = new();

    /// <summary>The bought cards, with the copies that the player owns now.</summary>
    [JsonProperty("user_cards")]
    public UserCardData[]? UserCards;

    /// <summary>Likewise.</summary>
    [JsonProperty("user_shields")]
    public UserShieldData[]? UserShields;
}
