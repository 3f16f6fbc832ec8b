using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>What others have done that the player has not seen yet.</summary>
public sealed class NewsReceiveData
{
    [JsonProperty("profile")]
    public bool Profile;

    [JsonProperty("friend")]
    public bool Friend;

    [JsonProperty("guild")]
    public bool Guild;
}
