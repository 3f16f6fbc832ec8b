/*
 * Holds the details of one deck offer: banner, text, web page and contents. Each member is
 * nullable, so readers must expect any of them to be missing.
 */
using Game.Cards;
using Newtonsoft.Json;

namespace Requests.Http;

public sealed class DeckShopShowReceiveData
{
    [JsonProperty("detail_banner_url")]
    public string? DetailBannerUrl;

    [JsonProperty("description")]
    public string? Description;

    [JsonProperty("webview_url")]
    public string? WebviewUrl;

    [JsonProperty("cards")]
    public Cards[]? Cards;

    [JsonProperty("shields")]
    public Shields[]? Shields;
}
