/// <summary>What this program is towards servers and bundles, and what its platform has to be asked for.</summary>
public static class PlatformUtility
{
    /// <summary>Servers and bundles know one platform; every desktop is that one to them.</summary>
    private static readonly (int Id, string Name) platform = (2, "Android");

    public static string GetPlatformName() => platform.Name;

    public static int GetPlatformId() => platform.Id;

    /// <summary>Whether the player is being asked for a permission; the callback then runs afterwards. A desktop has granted everything.</summary>
    public static bool ShowRunTimePermission(string permission, Action? callback) => false;
}
