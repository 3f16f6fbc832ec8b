using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>An order of packs; one of the two ids is 0.</summary>
public sealed record CardSetPurchaseSendData(
    [property: JsonProperty("card_pack_variation_id")] int cardPackVariationId,
    [property: JsonProperty("card_pack_ticket_id")] int cardPackTicketId,
    [property: JsonProperty("purchased_number")] int purchasedNumber,
    [property: JsonProperty("limited_sale_type")] int limitedSaleType);
