using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>What lets the player into the matching lobby.</summary>
public sealed class MatchingStartReceiveData
{
    [JsonProperty("token")]
    public string Token { get; set; } = "";

    [JsonProperty("url")]
    public string Url { get; set; } = "";
}
