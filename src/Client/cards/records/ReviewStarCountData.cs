using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>How many players have rated each card and shield, by base id.</summary>
public sealed class ReviewStarCountData
{
    [JsonProperty("cards")]
    public Dictionary<string, int> Cards = [];

    [JsonProperty("shields")]
    public Dictionary<string, int> Shields = [];
}
