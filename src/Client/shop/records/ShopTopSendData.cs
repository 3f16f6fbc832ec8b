/*
 * Carries the platform as a number under its JSON name.
 */
using Newtonsoft.Json;

namespace Requests.Http;

public sealed record ShopTopSendData([property: JsonProperty("platform")] int Platform);
