using Requests.Http;

/// <summary>Where the game's web pages are; the server tells it at every start.</summary>
public sealed class WebViewConfig
{
    public string Url { get; private set; } = "";

    public string InquiryUploadAbleUrl { get; private set; } = "";

    public string InquiryNotUploadAbleUrl { get; private set; } = "";

    public void SetURL(string url) => Url = url;

    public void SetInquiryURL(ClientDistributorReceiveData.InquiryDetail inquiryDetail)
    {
        InquiryUploadAbleUrl = inquiryDetail.Uploadable;
        InquiryNotUploadAbleUrl = inquiryDetail.NotUploadable;
    }
}
