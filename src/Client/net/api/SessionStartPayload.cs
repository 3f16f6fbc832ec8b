using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>Asks for a session, and brings it.</summary>
public sealed class SessionStartPayload
{
    [JsonProperty("client_id")]
    public string? ClientId { get; set; }

    /// <summary>Only in the answer.</summary>
    [JsonProperty("session_id")]
    public string? SessionId { get; set; }

    /// <summary>Only in the answer, and not from every server.</summary>
    [JsonProperty("open_id", NullValueHandling = NullValueHandling.Ignore)]
    public string? OpenId { get; set; }
}
