using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>The account, as this device knows it from now on.</summary>
public sealed class DataLinkageReceiveData
{
    [JsonProperty("client_id")]
    public string ClientId = "";

    [JsonProperty("open_id")]
    public string OpenId = "";

    [JsonProperty("session_id")]
    public string SessionId = "";

    [JsonProperty("player_name")]
    public string PlayerName = "";

    [JsonProperty("language")]
    public string Language = "";
}
