/*
 * Asks for rates by pack and variation; the property target puts each JSON name on the generated
 * property.
 */
using Newtonsoft.Json;

namespace Requests.Http;

public sealed record CardPackRateListSendData([property: JsonProperty("card_pack_id")] int CardPackId, [property: JsonProperty("variation_type")] int VariationType);
