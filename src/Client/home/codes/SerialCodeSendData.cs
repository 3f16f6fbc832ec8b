/*
 * Carries the serial code as the JSON property "code".
 */
using Newtonsoft.Json;

namespace Requests.Http;

public sealed class SerialCodeSendData(string code)
{
    [JsonProperty("code")]
    public string Code = code;
}
