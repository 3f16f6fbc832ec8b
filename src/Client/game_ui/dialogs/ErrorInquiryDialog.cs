using Brannock.WebviewManagement;

/// <summary>Says that only the game's staff can help, and leads to them.</summary>
public sealed class ErrorInquiryDialog : KeyedDialog
{
    public void OnClickInquiry() => WebViewManager.Instance?.DisplayWebpage(GameUtility.WebviewURL.InquiryUploadAbleUrl());

    public void OnClickYes() => Answer("Yes");
}
