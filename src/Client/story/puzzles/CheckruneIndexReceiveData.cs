using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>The puzzles, in the order of their list.</summary>
public sealed class CheckruneIndexReceiveData
{
    [JsonProperty("checkrunes")]
    public CheckruneEntry[] Checkrunes { get; set; } = [];
}
