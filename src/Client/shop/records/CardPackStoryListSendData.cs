/*
 * Carries the id of the pack whose story is asked for.
 */
using Newtonsoft.Json;

namespace Requests.Http;

public sealed record CardPackStoryListSendData([property: JsonProperty("card_pack_id")] int CardPackId);
