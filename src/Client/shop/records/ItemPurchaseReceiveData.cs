/*
 * Carries the user data after an item purchase; a reply without it fails to deserialize.
 */
using Newtonsoft.Json;

namespace Requests.Http;

public sealed class ItemPurchaseReceiveData
{
    [JsonProperty("user_data", Required = Required.Always)]
    public ShopUserData userData = new();
}
