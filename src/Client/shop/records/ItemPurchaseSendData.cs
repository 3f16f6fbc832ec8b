/*
 * Orders a shop item by its id, with the count to buy.
 */
using Newtonsoft.Json;

namespace Requests.Http;

public sealed record ItemPurchaseSendData([property: JsonProperty("shop_item_id")] int shopItemId, [property: JsonProperty("purchased_number")] int purchasedNumber);
