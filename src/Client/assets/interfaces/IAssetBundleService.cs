using Brannock.AssetBundles.Manager;
using Engine;

namespace Brannock.AssetBundles.Interfaces;

/// <summary>
/// Brings bundles onto the device and their assets into memory. Every load is one use of the bundle and of all that it needs;
/// <see cref="UnloadBundle"/> gives one use back, and the last one takes the bundle out of memory.
/// </summary>
public interface IAssetBundleService
{
    /// <summary>Whether there is a source to load from.</summary>
    bool IsReady { get; }

    IAssetBundleSourceHandler Sources { get; }

    IAssetBundleSettings Settings { get; }

    IAssetBundleErrorHandler ErrorHandler { get; }

    IAssetBundleCache CacheHandler { get; }

    AssetBundleCompressionHandler CompressionHandler { get; }

    int ServerVersion { get; }

    /// <summary>The version that was installed last; 0 before there is any.</summary>
    int CurrentClientVersion { get; }

    AssetBundleSourceType Mode { get; }

    void Setup(ServiceSetupArgs args);

    /// <param name="onInitializeComplete">Learns whether bundles can be loaded now.</param>
    void Initialize(Action<bool>? onInitializeComplete);

    BundleVersionInitializeRequest InitializeVersionAndUrl();

    void ClearCache();

    void PurgeOldBundles(string sourceName, int oldVersion);

    bool IsBundleLoaded(string bundleName);

    /// <summary>An asset of a loaded bundle; null when the bundle is not loaded or lacks it.</summary>
    T? LoadAsset<T>(string bundleName, string assetName)
        where T : class;

    object? LoadAsset(string bundleName, string assetName, Type assetType);

    /// <summary>Calls back with an asset of a loaded bundle, or with null.</summary>
    void LoadAssetAsync<T>(string bundleName, string assetName, Action<T?>? onCompleteCallback)
        where T : class;

    void LoadAssetAsync(string bundleName, string assetName, Type assetType, Action<object?>? onCompleteCallback);

    IAssetLoadRequest? RequestAsset<T>(string bundleName, string assetName, bool localizeCheck)
        where T : class;

    /// <summary>Loads an asset, and its bundle first if need be. Null for an order that names no asset or no source.</summary>
    IAssetLoadRequest? RequestAsset<T>(BundleDownloadParameters bundleDownload)
        where T : class;

    bool UnloadBundle(string assetBundleName, bool unloadLoadedObjects, bool unloadDependencies);

    /// <summary>Unloads a bundle, whoever uses it, and deletes its downloaded versions, but for the one to keep.</summary>
    void RemoveBundle(string assetBundleName, bool unloadLoadedObjects, Hash128? bundleToKeep = null);

    /// <summary>Unloads everything, whoever uses it.</summary>
    /// <param name="keepManifests">Whether bundles of manifests stay.</param>
    /// <param name="unloadLoadedObjects">Whether the assets go too.</param>
    /// <param name="keepTimeTrack">Whether to stop when the frame's time is up.</param>
    /// <returns>Whether anything is left, so that the call must be repeated in the next frame.</returns>
    bool UnloadAllBundles(bool keepManifests, bool unloadLoadedObjects, bool keepTimeTrack);

    IAssetBundleLoader? LoadAssetBundle(string assetBundleName, bool localizeCheck, Hash128? hash = null);

    /// <summary>Loads a bundle and all that it needs. Null when its source is not ready.</summary>
    IAssetBundleLoader? LoadAssetBundle(BundleDownloadParameters bundleDownload);

    /// <summary>Something to wait on until a bundle and all that it needs have ended loading.</summary>
    BundleWaitRequest WaitUntilAllFinished(string bundleName, string sourceName);

    /// <summary>Why the last load of a bundle has failed.</summary>
    bool TryGetDownloadError(string bundleName, out string errorMessage);

    /// <summary>Ends every load, as failed.</summary>
    void AbortAllDownloads();

    /// <summary>Ends the loads that have not begun, as failed.</summary>
    void ClearDownloadQueue();

    /// <summary>Brings the device to the newest version; the handler is asked first and hears how it went.</summary>
    void UpdateBundles(IAssetBundleUpdateCallbackHandler? callbackHandler);

    /// <summary>Called once a frame.</summary>
    void Update();

    void Shutdown();
}
