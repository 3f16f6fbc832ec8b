using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>How well each card and shield is rated, by base id.</summary>
public sealed class ReviewStartAverageData
{
    [JsonProperty("cards")]
    public Dictionary<string, InnerData> Cards = [];

    [JsonProperty("shields")]
    public Dictionary<string, InnerData> Shields = [];

    public sealed class InnerData
    {
        [JsonProperty("ave")]
        public float Average;

        /// <summary>In half stars.</summary>
        [JsonProperty("round_ave")]
        public float RoundAverage;
    }
}
