using Brannock.WebviewManagement;
using Engine;

/// <summary>For two buttons with which a developer tries the view of web pages.</summary>
public sealed class WebViewTest : Component
{
    public void OpenInquiry() => WebViewManager.Instance?.DisplayWebpage(GameUtility.WebviewURL.InquiryUploadAbleUrl(), () => GameLog.Output("webview closed"));

    public void OpenOutside()
    {
        WebViewManager.Instance?.SetWebViewSettings(WebViewSettings.GetDefaultWebViewSettings());
        WebViewManager.Instance?.DisplayWebpage("https://example.org/");
    }

    protected override void OnStarted() => WebViewManager.Instance?.SetWebMessageCallback("test", _ => { });
}
