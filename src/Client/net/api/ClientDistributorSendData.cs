/*
 * Carries the platform number and client version under their JSON names.
 */
using Newtonsoft.Json;

namespace Requests.Http;

public sealed class ClientDistributorSendData
{
    [JsonProperty("platform")]
    public int Platform { get; set; }

    [JsonProperty("client_version")]
    public string ClientVersion { get; set; } = "";
}
