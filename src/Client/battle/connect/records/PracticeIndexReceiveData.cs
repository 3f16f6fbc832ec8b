using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>The practice battles, in the order of their list.</summary>
public sealed class PracticeIndexReceiveData
{
    [JsonProperty("practices")]
    public PracticeEntry[] Practices { get; set; } = [];
}
