/*
 * Gives static access to one bundle service that is set at run time. SetService stores the
 * provider, and the other members hand their arguments to it unchanged and return its answer, with
 * no state of their own. They reach it through the private Service property, which throws while
 * nothing is set. The order is therefore SetService, then InitializeService, then the work with
 * bundles.
 */
using System.Diagnostics.CodeAnalysis;
using Brannock.AssetBundles.Interfaces;
using Engine;

namespace Brannock.AssetBundles;

/// <summary>
/// The way of the whole game to its bundles. Until <see cref="SetService"/> was called, only <see cref="IsServiceReady"/> may be asked.
/// What the members do is told at <see cref="IAssetBundleService"/>.
/// </summary>
public static class AssetBundles
{
    /// <summary>
    /// Shared by all callers and read anew on each call, so a later SetService takes effect at
    /// once. An object that a caller took from the old provider, such as its Sources, is not
    /// exchanged.
    /// </summary>
    private static IAssetBundleService? _serviceProvider;

    /// <summary>
    /// Reads the field itself instead of Service, so it answers false rather than throwing when no
    /// provider is set.
    /// </summary>
    public static bool IsServiceReady => _serviceProvider is { IsReady: true };

    public static IAssetBundleSourceHandler Sources => Service.Sources;

    public static IAssetBundleCache CacheHandler => Service.CacheHandler;

    public static AssetBundleCompressionHandler CompressionHandler => Service.CompressionHandler;

    public static int ServerVersion => Service.ServerVersion;

    public static int CurrentClientVersion => Service.CurrentClientVersion;

    public static AssetBundleSourceType Mode => Service.Mode;

    /// <summary>
    /// Checks only that a provider is set, not that it is ready. A call made between SetService and
    /// the end of the initialization is still passed on, so callers to whom that matters must ask
    /// IsServiceReady first.
    /// </summary>
    private static IAssetBundleService Service => _serviceProvider ?? throw new InvalidOperationException("The bundle service has not been set up yet.");

    /// <summary>
    /// Replaces an earlier provider without unloading anything it holds. The attribute lets the
    /// compiler treat the field as not null after the call.
    /// </summary>
    [MemberNotNull(nameof(_serviceProvider))]
    public static void SetService(IAssetBundleService serviceProvider) => _serviceProvider = serviceProvider;

    public static void InitializeService(Action<bool>? onInitializeComplete) => Service.Initialize(onInitializeComplete);

    public static void ClearCache() => Service.ClearCache();

    public static void PurgeOldBundles(string sourceName, int oldVersion) => Service.PurgeOldBundles(sourceName, oldVersion);

    public static bool IsBundleLoaded(string bundleName) => Service.IsBundleLoaded(bundleName);

    public static T? LoadAsset<T>(string bundleName, string assetName)
        where T : class
        => Service.LoadAsset<T>(bundleName, assetName);

    public static object? LoadAsset(string bundleName, string assetName, Type assetType) => Service.LoadAsset(bundleName, assetName, assetType);

    public static void LoadAssetAsync<T>(string bundleName, string assetName, Action<T?>? onCompleteCallback)
        where T : class
        => Service.LoadAssetAsync(bundleName, assetName, onCompleteCallback);

    public static void LoadAssetAsync(string bundleName, string assetName, Type assetType, Action<object?>? onCompleteCallback) =>
        Service.LoadAssetAsync(bundleName, assetName, assetType, onCompleteCallback);

    /// <summary>
    /// The request can be null, and so can its asset. DevUtil shows the pattern: yield the request,
    /// then read the asset with a null-conditional call.
    /// </summary>
    public static IAssetLoadRequest? RequestAsset<T>(string bundleName, string assetName, bool localizeCheck)
        where T : class
        => Service.RequestAsset<T>(bundleName, assetName, localizeCheck);

    public static IAssetLoadRequest? RequestAsset<T>(BundleDownloadParameters bundleDownload)
        where T : class
        => Service.RequestAsset<T>(bundleDownload);

    public static bool UnloadBundle(string assetBundleName, bool unloadLoadedObjects, bool unloadDependencies) =>
        Service.UnloadBundle(assetBundleName, unloadLoadedObjects, unloadDependencies);

    public static void RemoveBundle(string assetBundleName, bool unloadLoadedObjects, Hash128? bundleToKeep = null) =>
        Service.RemoveBundle(assetBundleName, unloadLoadedObjects, bundleToKeep);

    public static bool UnloadAllBundles(bool keepManifests, bool unloadLoadedObjects, bool keepTimeTrack) =>
        Service.UnloadAllBundles(keepManifests, unloadLoadedObjects, keepTimeTrack);

    public static IAssetBundleLoader? LoadAssetBundle(string assetBundleName, bool localizeCheck, Hash128? hash = null) =>
        Service.LoadAssetBundle(assetBundleName, localizeCheck, hash);

    public static IAssetBundleLoader? LoadAssetBundle(BundleDownloadParameters bundleDownload) => Service.LoadAssetBundle(bundleDownload);

    public static BundleWaitRequest WaitUntilAllFinished(string bundleName, string sourceName) => Service.WaitUntilAllFinished(bundleName, sourceName);

    public static bool TryGetDownloadError(string bundleName, out string errorMessage) => Service.TryGetDownloadError(bundleName, out errorMessage);

    public static void AbortAllDownloads() => Service.AbortAllDownloads();

    public static void ClearDownloadQueue() => Service.ClearDownloadQueue();

    /// <summary>
    /// Goes to the source handler, not to the service itself, but still throws through Sources when
    /// no provider is set.
    /// </summary>
    public static long CalculateTotalSize(IReadOnlyList<BundleDownloadParameters>? downloadParams) => Sources.CalculateTotalSize(downloadParams);

    public static void UpdateBundles(IAssetBundleUpdateCallbackHandler? callbackHandler) => Service.UpdateBundles(callbackHandler);
}
