/*
 * Serialises a language code with a version, which stays 0 until set.
 */
using Newtonsoft.Json;

namespace Requests.Http;

public sealed class LanguageDataSendData
{
    [JsonProperty("current_version")]
    public int CurrentVersion { get; set; }

    [JsonProperty("language_code")]
    public string LanguageCode { get; set; } = "";
}
