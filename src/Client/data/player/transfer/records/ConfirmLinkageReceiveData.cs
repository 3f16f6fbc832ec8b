/*
 * Describes the account behind a transfer key; a property missing from the JSON leaves its initial
 * value.
 */
using Newtonsoft.Json;

namespace Requests.Http;

public sealed class ConfirmLinkageReceiveData
{
    [JsonProperty("open_id")]
    public string OpenId = "";

    [JsonProperty("player_name")]
    public string PlayerName = "";

    [JsonProperty("language")]
    public string Language = "";

    [JsonProperty("level")]
    public int Level;
}
