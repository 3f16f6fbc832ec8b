using Newtonsoft.Json;

namespace Requests.Http;

/// <param name="Num">The copies to craft.</param>
public sealed record PointExchangeSendData([property: JsonProperty("num")] int Num);
