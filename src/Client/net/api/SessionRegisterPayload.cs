using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>Who the new player is.</summary>
public sealed class SessionRegisterPayload
{
    /// <summary>Known to this device alone, and so the proof of who it is.</summary>
    [JsonProperty("client_id")]
    public string ClientId { get; set; } = "";

    /// <summary>Under which other players know them.</summary>
    [JsonProperty("open_id")]
    public string OpenId { get; set; } = "";

    [JsonProperty("session_id")]
    public string SessionId { get; set; } = "";
}
