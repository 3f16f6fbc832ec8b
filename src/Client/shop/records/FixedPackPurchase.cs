/*
 * Orders a fixed pack by its id, with the count to buy.
 */
using Newtonsoft.Json;

namespace Requests.Http;

public sealed record FixedPackPurchase([property: JsonProperty("id")] int Id, [property: JsonProperty("purchase_num")] int PurchaseNum);
