/*
 * Maps the JSON answer for one language; strings absent from it stay empty, the version 0.
 */
using Newtonsoft.Json;

namespace Requests.Http;

public sealed class LanguageDataReceiveData
{
    [JsonProperty("language_code")]
    public string LanguageCode { get; set; } = "";

    [JsonProperty("version")]
    public long Version { get; set; }

    [JsonProperty("data")]
    public string Data { get; set; } = "";
}
