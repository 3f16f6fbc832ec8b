using Brannock.ScreenManagement;
using Brannock.WebviewManagement;

/// <summary>Asks whether the player wants to write to the game's staff.</summary>
public sealed class InquiryConfirmDialog : CommonDialog
{
    /// <summary>Asks on a manager's dialogs, and opens the page at yes.</summary>
    public static void Open(ScreenManager manager) => manager.DisplayDialog("InquiryConfirmDialog", null, ScreenOption.OnScreen, result =>
    {
        if (result.GetDialogResult()?.Result == DialogResult.Yes)
            OpenInquiry();
    });

    /// <summary>Opens the page that takes the player's message and pictures, unless they have to permit the camera first: then that leads on.</summary>
    public static void OpenInquiry()
    {
        if (!PlatformUtility.ShowRunTimePermission("android.permission.CAMERA", null))
            WebViewManager.Instance?.DisplayWebpage(GameUtility.WebviewURL.InquiryUploadAbleUrl());
    }
}
