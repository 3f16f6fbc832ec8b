/*
 * Holds what HttpGameSession sends to register a player; the JsonProperty names are the ones that
 * the message carries.
 */
using Newtonsoft.Json;

namespace Requests.Http;

public sealed class SessionRegisterSendData
{
    [JsonProperty("os")]
    public int Os { get; set; }

    [JsonProperty("device_info")]
    public string DeviceInfo { get; set; } = "";

    [JsonProperty("player_name")]
    public string PlayerName { get; set; } = "";

    [JsonProperty("language")]
    public string Language { get; set; } = "";
}
