using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>Hints over the buttons of the menus; an empty one has nothing to say.</summary>
public sealed class BalloonEntry
{
    [JsonProperty("single")]
    public string? Single;

    [JsonProperty("versus")]
    public string? Versus;

    [JsonProperty("footer_home")]
    public string? FooterHome;

    [JsonProperty("footer_shop")]
    public string? FooterShop;

    [JsonProperty("footer_deck")]
    public string? FooterDeck;

    [JsonProperty("footer_social")]
    public string? FooterSocial;

    [JsonProperty("footer_search")]
    public string? FooterSearch;
}
