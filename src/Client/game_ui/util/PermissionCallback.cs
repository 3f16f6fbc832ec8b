using Brannock.ScreenManagement;
using Brannock.WebviewManagement;
using Engine;

/// <summary>Waits for the player's and the system's answer about one permission, and is then gone.</summary>
public sealed class PermissionCallback : Component
{
    public const string ObjectName = "PermissionObject";
    public const string Camera = "android.permission.CAMERA";

    private const string DialogName = "InquiryPermissionDialog";

    private Action? callAction;

    /// <summary>Explains to the player what the permission is for. When they agree, the system asks them.</summary>
    public void ShowInquiryDialog(IRunTimePermissions system, string permission, Action? callback) =>
        UIManager.Instance?.FrontDialogManager?.ChangeScreen(DialogName, ScreenOption.OnScreen, answer =>
        {
            if (answer is not DialogResultData { Result: DialogResult.Yes })
                return;
            // Else the dialog would take this object with it.
            Stage.Current.Find(DialogName)?.GetComponent<InquiryPermissionDialog>()?.SetDestroyFlag(false);
            callAction = callback;
            system.Request(permission);
        });

    /// <summary>The player has granted a permission.</summary>
    public void OnPermit(string permission) => Finish(permission, GameUtility.WebviewURL.InquiryUploadAbleUrl());

    /// <summary>The player has refused a permission.</summary>
    public void NotPermit(string permission) => Finish(permission, GameUtility.WebviewURL.InquiryNotUploadAbleUrl());

    private void Finish(string permission, string page)
    {
        if (permission == Camera)
        {
            GameDatabase.PlayerSettings.PermissionFirstCheck = false;
            WebViewManager.Instance?.DisplayWebpage(page, callAction);
        }

        SceneObject.Destroy();
    }
}
