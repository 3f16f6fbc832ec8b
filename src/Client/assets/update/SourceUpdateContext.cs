using Brannock.AssetBundles.Interfaces;
using Brannock.AssetBundles.Utility;
using Brannock.Utility;
using Engine;

namespace Brannock.AssetBundles.Update;

/// <summary>What the steps of one update share.</summary>
public sealed class SourceUpdateContext(IAssetBundleService service, IAssetBundleUpdateCallbackHandler? callbackHandler, bool isForceUpdate) : IAssetBundleUpdateContext
{
    private readonly Dictionary<string, SourceUpdateData> sourceDatas = [];

    public IAssetBundleService Service { get; } = service;

    public IAssetBundleUpdateCallbackHandler? CallbackHandler { get; } = callbackHandler;

    public BundleDownloadList DownloadList { get; } = new();

    public List<string> BundlesToRemove { get; } = [];

    public bool NeedsRestart { get; private set; }

    /// <summary>Whether to look for what is missing although the version is the newest.</summary>
    public bool IsForceUpdate { get; } = isForceUpdate;

    public void SetNeedsRestart(bool needsRestart) => NeedsRestart = needsRestart;

    public SourceUpdateData GetSourceData(string sourceName)
    {
        if (!sourceDatas.TryGetValue(sourceName, out var data))
            sourceDatas.Add(sourceName, data = new SourceUpdateData(sourceName));
        return data;
    }

    /// <summary>
    /// Notes that the device holds the newest version, whole; from now on bundles come from there. To be called whenever nothing is left to
    /// download, or every later start would ask again.
    /// </summary>
    public void RecordVersion()
    {
        var settings = GameDatabase.AssetBundleManagerSettings;
        var oldVersion = settings.CurrentVersion;
        Log.Info($"[GameUpdateManager]: Saving New Version: {Service.ServerVersion}");
        settings.CurrentVersion = Service.ServerVersion;
        settings.Edition = ShippedEdition.Read();
        GameDatabase.Save();

        // Only now, since a game that ends in between needs the old manifests and bundles. Some of those may be left from an update that was broken off.
        if (oldVersion != Service.ServerVersion)
            FileUtils.SafeDeleteFolder(ManifestUtil.ManifestV2DirectoryPath(oldVersion), true);
        foreach (var source in Service.Sources.SourceNames.Where(name => !Service.Sources.IsSourceLocal(name)))
            Service.PurgeOldBundles(source, oldVersion);
        Service.Sources.SetSourceMode(AssetBundleSourceMode.FromCache);
    }
}
