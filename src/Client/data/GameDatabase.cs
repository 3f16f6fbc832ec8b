using Brannock.AssetBundles.Manager;
using Brannock.Settings;
using Game.Settings;

/// <summary>What the game knows of the player and of the servers, for the whole run.</summary>
public static class GameDatabase
{
    public static User Player { get; } = new();

    public static WebViewConfig WebViewConfig { get; } = new();

    public static ResourceConfig ResourceConfig { get; } = new();

    public static OfficialConfig OfficialConfig { get; } = new();

    public static PlayerSettings PlayerSettings { get; private set; } = new();

    public static AssetBundleManagerSettings AssetBundleManagerSettings { get; private set; } = new();

    /// <summary>While it is set, features leave out some pop-ups and tutorials.</summary>
    public static bool IsExamination { get; private set; }

    public static void SetExamination(bool flag) => IsExamination = flag;

    public static void LoadLocalSettings()
    {
        PlayerSettings = SettingsManager.GetSettings<PlayerSettings>("player");
        AssetBundleManagerSettings = SettingsManager.GetSettings<AssetBundleManagerSettings>("asset_bundles");
    }

    /// <summary>Saves all settings at once.</summary>
    public static void Save() => SettingsManager.Save(true);
}
