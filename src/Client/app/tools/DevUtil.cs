using System.Collections;
using Brannock.AssetBundles;
using Brannock.ScreenManagement;
using Engine;
using Game.Const;

/// <summary>Opens the developers' tools. Players never see them: they can end a battle or delete what is on the device.</summary>
public static class DevUtil
{
    private const string BundleName = "pref_dev";

    /// <summary>Whether the program was started for a developer.</summary>
    public static bool IsDeveloper { get; set; }

    /// <summary>A task that opens the developers' dialog, and loads it first where that is still to do.</summary>
    public static IEnumerator DownloadAndDisplayDevDialog(ScreenManager screenManager)
    {
        if (!IsDeveloper || screenManager.DialogScreenManager is not { } dialogs)
            yield break;
        if (!AssetBundles.Sources.HasSource(AssetBundleConst.Sources.PLATFORM))
            yield return AssetBundles.Sources.InitializeSources(AssetBundleSourceMode.FromCache, [AssetBundleConst.Sources.PLATFORM]);
        if (!dialogs.HasScreen(DialogConst.DEV_SECRET))
        {
            var request = AssetBundles.RequestAsset<SceneObject>(BundleName, DialogConst.DEV_SECRET, false);
            yield return request;
            dialogs.AddExternalScreenTemplate(request?.GetAsset<SceneObject>());
        }

        dialogs.DisplayDialog(DialogConst.DEV_SECRET, null, ScreenOption.OnScreen);
    }
}
