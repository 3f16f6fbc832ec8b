/*
 * Holds the addresses and the examination flag that a JSON answer brings, matched by the names in
 * the attributes; a key that is absent keeps the default set here, so the strings stay empty
 * instead of null.
 */
using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>Where everything is in this run.</summary>
public sealed class ClientDistributorReceiveData
{
    [JsonProperty("url")]
    public string Url { get; set; } = "";

    [JsonProperty("webview_url")]
    public string WebviewUrl { get; set; } = "";

    /// <summary>
    /// Starts as an object, so its addresses can be read even when the key is absent.
    /// </summary>
    [JsonProperty("inquiry_url_detail")]
    public InquiryDetail InquiryUrlDetail { get; set; } = new();

    [JsonProperty("resource_url")]
    public string ResourceUrl { get; set; } = "";

    [JsonProperty("official_url")]
    public string OfficialUrl { get; set; } = "";

    [JsonProperty("is_examination")]
    public bool IsExamination { get; set; }

    /// <summary>The addresses of the inquiry form, with and without pictures.</summary>
    public sealed class InquiryDetail
    {
        [JsonProperty("uploadable")]
        public string Uploadable { get; set; } = "";

        [JsonProperty("not_uploadable")]
        public string NotUploadable { get; set; } = "";
    }
}
