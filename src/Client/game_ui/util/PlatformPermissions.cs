using Brannock.WebviewManagement;
using Engine;

/// <summary>What the platform has to be asked for, with the dialogs and pages that go with it.</summary>
public static class PlatformPermissions
{
    private static IRunTimePermissions? permissions;

    extension(PlatformUtility)
    {
        /// <summary>Null where programs have all permissions from the start, as on a desktop.</summary>
        public static IRunTimePermissions? Permissions
        {
            get => permissions;
            set => permissions = value;
        }

        /// <summary>Asks the player for a permission that the game lacks.</summary>
        /// <param name="permission">Such as "android.permission.CAMERA", which the game needs before it opens the page for messages with pictures.</param>
        /// <param name="callback">Called when the page that follows is closed.</param>
        /// <returns>Whether a dialog or page has come up. If not, nothing has to be asked, and the caller goes on alone.</returns>
        public static bool ShowRunTimePermission(string permission, Action? callback)
        {
            if (permissions is not { } system || system.IsGranted(permission))
                return false;
            if (GameDatabase.PlayerSettings.PermissionFirstCheck || system.MayAsk(permission))
                new SceneObject(PermissionCallback.ObjectName).AddComponent<PermissionCallback>().ShowInquiryDialog(system, permission, callback);
            else if (permission == PermissionCallback.Camera)
                WebViewManager.Instance?.DisplayWebpage(GameUtility.WebviewURL.InquiryNotUploadAbleUrl(), callback);
            return true;
        }
    }
}
