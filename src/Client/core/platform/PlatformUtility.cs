/// <summary>What this program is towards servers and bundles.</summary>
public static class PlatformUtility
{
    /// <summary>Servers know one platform; every desktop is that one to them.</summary>
    private const int PlatformId = 2;

    /// <summary>The platform whose bundles are loaded.</summary>
    public static GamePlatform Platform { get; set; } = GamePlatform.Android;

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
}
