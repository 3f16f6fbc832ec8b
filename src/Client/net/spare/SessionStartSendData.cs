using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>The start of a session, envelope and payload in one.</summary>
public sealed class SessionStartSendData
{
    [JsonProperty("connect_id")]
    public int ConnectId { get; set; }

    [JsonProperty("payload")]
    public StartPayload Payload { get; set; } = new();

    public sealed class StartPayload
    {
        [JsonProperty("client_id")]
        public string ClientId { get; set; } = "";
    }
}
