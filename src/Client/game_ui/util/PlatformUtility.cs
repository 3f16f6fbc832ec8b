using Brannock.WebviewManagement;
using Engine;

/// <summary>What this program is towards servers and bundles, and what its platform has to be asked for.</summary>
public static class PlatformUtility
{
    /// <summary>Servers know one platform; every desktop is that one to them.</summary>
    private const int PlatformId = 2;

    /// <summary>The platform whose bundles are loaded.</summary>
    public static GamePlatform Platform { get; set; } = GamePlatform.Android;

    /// <summary>Null where programs have all permissions from the start, as on a desktop.</summary>
    public static IRunTimePermissions? Permissions { get; set; }

    public static string GetPlatformName() => GetPlatformForAssetBundles(Platform) ?? "";

    /// <summary>The name of a platform in the addresses of bundles; null where it has none.</summary>
    public static string? GetPlatformForAssetBundles(GamePlatform platform) => platform switch
    {
        GamePlatform.MacPlayer => "OSX",
        GamePlatform.WindowsPlayer => "Windows",
        GamePlatform.IPhone => "iOS",
        GamePlatform.Android => "Android",
        GamePlatform.WebPlayer => "WebGL",
        _ => null,
    };

    public static int GetPlatformId() => PlatformId;

    /// <summary>Asks the player for a permission that the game lacks.</summary>
    /// <param name="permission">Such as "android.permission.CAMERA", which the game needs before it opens the page for messages with pictures.</param>
    /// <param name="callback">Called when the page that follows is closed.</param>
    /// <returns>Whether a dialog or page has come up. If not, nothing has to be asked, and the caller goes on by himself.</returns>
    public static bool ShowRunTimePermission(string permission, Action? callback)
    {
        if (Permissions is not { } system || system.IsGranted(permission))
            return false;
        if (GameDatabase.PlayerSettings.PermissionFirstCheck || system.MayAsk(permission))
            new SceneObject(PermissionCallback.ObjectName).AddComponent<PermissionCallback>().ShowInquiryDialog(system, permission, callback);
        else if (permission == PermissionCallback.Camera)
            WebViewManager.Instance?.DisplayWebpage(GameUtility.WebviewURL.InquiryNotUploadAbleUrl(), callback);
        return true;
    }
}
