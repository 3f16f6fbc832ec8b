/*
 * Orders a deck by its number, with the count to buy.
 */
using Newtonsoft.Json;

namespace Requests.Http;

public sealed record DeckShopPurchase([property: JsonProperty("deck_number")] int DeckNumber, [property: JsonProperty("purchase_num")] int PurchaseNum);
