/*
 * Brings asset bundles from a server, the device's cache or the shipped copy into memory and hands
 * out the assets in them. Setup must come first, since it makes the source handler, the cache and
 * the set of loaded bundles that the other methods pass their work to. Initialize then runs Start,
 * which learns version and address, checks the saved sources and falls back to the shipped copy
 * when they are of no use. RequestAsset queues requests in loadingAssets, and Update, called once
 * a frame, moves sources, downloads and those requests on. Shutdown clears bundles and requests
 * and drops the source handler.
 */
using System.Collections;
using System.Globalization;
using Brannock.AssetBundles._Internal;
using Brannock.AssetBundles.Interfaces;
using Brannock.AssetBundles.Update;
using Brannock.AssetBundles.Utility;
using Brannock.Utility;
using Engine;

namespace Brannock.AssetBundles.Manager;

public delegate void OnBundleDownloadedEventHandler(BundleDownloadParameters bundleDownload);

/// <summary>The bundle service of the game.</summary>
public sealed class AssetBundleManager : IAssetBundleService
{
    /// <summary>With what was known of their bundles when they began: a later load of the same bundle is not theirs.</summary>
    private readonly List<(AssetLoadRequestBase Request, AssetBundleMetaInfo? Bundle)> loadingAssets = [];

    private AssetBundleServiceManager serviceManager = null!;
    private AssetBundleSettings settings = null!;
    private IAssetBundleVersionHandler? versionHandler;
    private AssetBundleSourceHandler? sourceHandler;
    private BundlesInUse bundles = null!;
    private AssetBundleUpdateStepRunner? bundleUpdater;

    /// <summary>Raised when a bundle has come into memory.</summary>
    public event OnBundleDownloadedEventHandler? OnBundleDownloaded;

    public bool IsReady => sourceHandler is { SourceCount: > 0, DefaultSourceName.Length: > 0 };

    /// <summary>
    /// Throws before Setup and again after Shutdown, which sets the handler to null; IsReady just
    /// gives false at such times.
    /// </summary>
    public IAssetBundleSourceHandler Sources => sourceHandler ?? throw new InvalidOperationException("The bundle service is not set up.");

    public IAssetBundleSourceHandler SourceHandler => Sources;

    public IAssetBundleSettings Settings => settings;

    public IAssetBundleErrorHandler ErrorHandler { get; private set; } = null!;

    public IAssetBundleCache CacheHandler { get; private set; } = null!;

    public AssetBundleCompressionHandler CompressionHandler { get; private set; } = null!;

    public int ServerVersion { get; private set; }

    public int CurrentClientVersion => GameDatabase.AssetBundleManagerSettings.CurrentVersion;

    public AssetBundleSourceType Mode => settings.Mode;

    /// <summary>The address of the host that has the bundles; empty until it is known.</summary>
    public string RemoteUrl { get; private set; } = "";

    public int NumLoadedBundles => bundles.NumLoadedBundles;

    public void Setup(ServiceSetupArgs args)
    {
        settings = args.Settings;
        serviceManager = args.ServiceManager;
        versionHandler = args.VersionHandler;
        ErrorHandler = args.ErrorHandler;
        // The source handler made below reads CacheHandler in its constructor, so the cache has to
        // exist before it.
        CacheHandler = new AssetBundleCache(FileUtils.CombinePath(Files.Persistent, settings.CacheFolderName));
        foreach (var cache in settings.CacheParams)
        {
            var flags = (cache.IsDefault ? CacheFlags.IsDefault : CacheFlags.None) | (cache.IsLocalized ? CacheFlags.IsLocalized : CacheFlags.None);
            CacheHandler.Initialize(cache.CacheName, flags, cache.IsDefault, cache.Priority);
        }

        sourceHandler = new AssetBundleSourceHandler(serviceManager, this, args.RootSource, settings, ErrorHandler);
        // Each source that finishes is offered as the default; SetDefaultSource turns it down when
        // the present one has the same or a higher priority.
        sourceHandler.OnSourceInitialized += source => sourceHandler.SetDefaultSource(source.Parameters);
        CompressionHandler = new AssetBundleCompressionHandler();
        bundles = new BundlesInUse(sourceHandler, CacheHandler, ErrorHandler, settings.MaxAssetLoads);
        bundles.Downloaded += order => OnBundleDownloaded?.Invoke(order);
    }

    public void Initialize(Action<bool>? onInitializeComplete) => serviceManager.StartTask(Start(onInitializeComplete));

    public BundleVersionInitializeRequest InitializeVersionAndUrl()
    {
        versionHandler ??= new AssetBundleDefaultVersionHandler(settings.BaseUrl, settings.BaseVersion);
        var request = new BundleVersionInitializeRequest();
        // The answer may come before this call returns, as it does with the default handler, so
        // the request can already be done when the caller gets it.
        versionHandler.RequestAssetBundleVersion(result =>
        {
            RemoteUrl = result.Url;
            ServerVersion = result.Version;
            if (RemoteUrl.EndsWith("//", StringComparison.Ordinal))
            {
                // Takes off one slash: "base//" becomes "base/". Folder names are joined to this
                // address later, and the double slash would stay in them.
                RemoteUrl = RemoteUrl[..^1];
                Log.Warning($"url cut {RemoteUrl}");
            }

            request.SetDone(true);
            // Address and version have been taken over even on an error; Start looks at IsError
            // and then goes to the shipped copy.
            request.SetError(result.IsError);
        });
        return request;
    }

    public void UpdateBundles(IAssetBundleUpdateCallbackHandler? callbackHandler)
    {
        bundleUpdater = new AssetBundleUpdateStepRunner(new DefaultUpdateStepFactory(this, callbackHandler));
        var isOnShippedCopy = Sources.GetSourceMode("") == AssetBundleSourceMode.FromBackup;
        bundleUpdater.Run(isOnShippedCopy || Sources.LastSourceValidationResult == ValidationResult.Invalid);
    }

    public void PurgeOldBundles(string sourceName, int oldVersion)
    {
        if (!Sources.HasSource(sourceName))
            return;
        foreach (var name in Sources.GetAssetBundleNames(sourceName))
        {
            // The hash from the present manifest is the one to keep, so other versions of the
            // bundle go. A bundle without a hash there is left alone.
            if (Sources.GetAssetBundleHash(sourceName, name, false) is { } hash)
                CacheHandler.RemoveBundle(name, hash);
        }

        if (settings.HasSourceParameters(sourceName) && settings.GetSourceParameters(sourceName).ManifestType == BundleManifestType.Engine)
            RemoveBundle(sourceName, false, Hash128.Of(oldVersion.ToString(CultureInfo.InvariantCulture)));
    }

    public void ClearCache() => CacheHandler.ClearCache(BundleUtils.GetSourceDataFolderPath());

    public IAssetBundleLoader? LoadAssetBundle(string assetBundleName, bool localizeCheck, Hash128? hash = null) =>
        LoadAssetBundle(new BundleDownloadParameters(assetBundleName, "", localizeCheck, "", hash, false));

    public IAssetBundleLoader? LoadAssetBundle(BundleDownloadParameters bundleDownload)
    {
        // A source that has failed counts as initialised too, so this refuses only one that is
        // unknown or still waits for its manifest.
        if (Sources.IsSourceInitialized(bundleDownload.SourceName))
            return bundles.Load(bundleDownload);
        Log.Error($"[AssetBundleManager]: アセットバンドルのソーズ：{bundleDownload.SourceName}は初期化されていません");
        return null;
    }

    public IAssetLoadRequest? RequestAsset<T>(string bundleName, string assetName, bool localizeCheck)
        where T : class
        => RequestAsset<T>(new BundleDownloadParameters(bundleName, assetName, localizeCheck));

    public IAssetLoadRequest? RequestAsset<T>(BundleDownloadParameters bundleDownload)
        where T : class
    {
        var order = bundleDownload.LoadedBundleRef is { IsValid: true } loaded ? bundleDownload.Copy(loaded.BundleName) : bundleDownload;
        if (order.BundleName.Length == 0 || order.AssetName.Length == 0 || !Sources.HasSource(order.SourceName))
            return null;
        LoadAssetBundle(order);
        // A bundle that is ready starts giving its asset at once; otherwise the request is made
        // without a load and UpdateAssets hands it the bundle later.
        var load = bundles.FindReady(order.BundleName) is { } bundle ? AssetLoadRequest.Begin(bundle, order.AssetName, typeof(T)) : null;
        var request = load is null
            ? new AssetLoadRequest(order.BundleName, order.AssetName, typeof(T))
            : new AssetLoadRequest(load, order.BundleName, order.AssetName, typeof(T));
        // The record has to be read after LoadAssetBundle, which may be what creates it.
        // UpdateAssets compares it to tell this load from a later one of the same name.
        loadingAssets.Add((request, bundles.Find(order.BundleName)));
        return request;
    }

    public T? LoadAsset<T>(string bundleName, string assetName)
        where T : class
        => LoadAsset(bundleName, assetName, typeof(T)) as T;

    public T? LoadAsset<T>(LoadedBundleRef loadedBundleRef, string assetName)
        where T : class
        => LoadAsset<T>(loadedBundleRef.BundleName, assetName);

    /// <summary>
    /// Starts no download: the bundle must be in memory already, or the result is null.
    /// </summary>
    public object? LoadAsset(string bundleName, string assetName, Type assetType) => bundles.Find(bundleName)?.Bundle?.LoadAsset(assetName, assetType);

    public void LoadAssetAsync<T>(string bundleName, string assetName, Action<T?>? onCompleteCallback)
        where T : class
        => LoadAssetAsync(bundleName, assetName, typeof(T), asset => onCompleteCallback?.Invoke(asset as T));

    public void LoadAssetAsync(string bundleName, string assetName, Type assetType, Action<object?>? onCompleteCallback)
    {
        // With no such bundle in memory the callback gets null before this method returns;
        // otherwise it runs when the load completes.
        if (bundles.Find(bundleName)?.Bundle?.LoadAssetAsync(assetName, assetType) is { } load)
            load.Completed += done => onCompleteCallback?.Invoke(done.Asset);
        else
            onCompleteCallback?.Invoke(null);
    }

    public bool IsBundleLoaded(string bundleName) => bundles.Find(bundleName)?.Bundle is not null;

    public AssetBundleMetaInfo? GetAssetBundleMeta(string bundleName) => bundles.Find(bundleName);

    /// <summary>Null until the bundle is in memory with all that it needs.</summary>
    public LoadedBundleRef? GetLoadedBundleReference(string bundleName) => bundles.FindReady(bundleName)?.GetLoadedBundleRef();

    public IReadOnlyList<string> GetAllAssetNames(string bundleName) => bundles.Find(bundleName)?.Bundle?.GetAssetNames() ?? [];

    public bool UnloadBundle(string assetBundleName, bool unloadLoadedObjects, bool unloadDependencies) =>
        bundles.Unload(assetBundleName, unloadLoadedObjects, unloadDependencies);

    public void RemoveBundle(string assetBundleName, bool unloadLoadedObjects, Hash128? bundleToKeep = null)
    {
        bundles.Remove(assetBundleName, unloadLoadedObjects);
        CacheHandler.RemoveBundle(assetBundleName, bundleToKeep);
    }

    public bool UnloadAllBundles(bool keepManifests, bool unloadLoadedObjects, bool keepTimeTrack) =>
        bundles.UnloadAll(keepManifests, unloadLoadedObjects, keepTimeTrack);

    public BundleWaitRequest WaitUntilAllFinished(string bundleName, string sourceName) => new([.. bundles.LoadersOf(bundleName)]);

    public bool TryGetDownloadError(string bundleName, out string errorMessage) => bundles.TryGetDownloadError(bundleName, out errorMessage);

    public void AbortAllDownloads() => bundles.Abort();

    public void ClearDownloadQueue() => bundles.ClearQueue();

    /// <summary>
    /// The order saves a frame: a bundle that becomes ready in bundles.Update reaches its requests
    /// in UpdateAssets right after. The source handler is null after Shutdown, and the updater is
    /// null until UpdateBundles is called, hence the null checks.
    /// </summary>
    public void Update()
    {
        sourceHandler?.Update();
        bundleUpdater?.Update();
        CompressionHandler.Update();
        bundles.Update();
        UpdateAssets();
    }

    public void Shutdown()
    {
        bundles.Clear();
        loadingAssets.Clear();
        BundleUtils.RemoveTempVideoFolder();
        sourceHandler?.Shutdown();
        sourceHandler = null;
        CacheHandler.Shutdown();
    }

    private void UpdateAssets()
    {
        // The header has no step, because RemoveAt moves the next request to the same index; only
        // a request that stays moves i on.
        for (var i = 0; i < loadingAssets.Count;)
        {
            var (request, record) = loadingAssets[i];
            var name = request.AssetBundleName;
            // False when the bundle has been unloaded since the request began, even if it was
            // loaded again under a new record.
            var isInUse = record is not null && bundles.Find(name) == record;
            var error = bundles.ErrorOf(name, isInUse);
            // The bundle goes only to a request that still waits for one and has no error; one
            // whose asset load is under way gets null.
            request.Update(error.Length == 0 && request.IsWaitingForBundleLoad ? bundles.FindReady(name) : null, error);
            if (request.IsDone)
            {
                loadingAssets.RemoveAt(i);
                if (request.IsError)
                {
                    Log.Warning($"[AssetBundleManager]: {request.ErrorString}");
                    // Who gets no asset has nothing to give back.
                    if (isInUse)
                        UnloadBundle(name, true, true);
                }
            }
            else
            {
                i++;
            }

            // Asked after the work, so at least one waiting request is handled in each frame even
            // when the budget is already spent.
            if (GameTimeUtils.IsAboveFrameTimeBudget())
                return;
        }
    }

    private IEnumerator Start(Action<bool>? onInitializeComplete)
    {
        var version = InitializeVersionAndUrl();
        yield return version;
        // A program of another edition than the one that last updated the bundles starts from its
        // shipped copy, without checking the saved ones.
        var isOtherEdition = GameDatabase.AssetBundleManagerSettings.Edition != ShippedEdition.Read();
        ValidationResult? result = version.IsError || isOtherEdition ? ValidationResult.Invalid : null;
        if (result is null)
            Sources.ValidateSources(validated => result = validated);
        yield return Wait.While(() => result is null);
        var mode = result == ValidationResult.Invalid ? AssetBundleSourceMode.FromBackup : AssetBundleSourceMode.FromCache;
        var sources = InitializeSources(mode);
        yield return sources;
        if (sources.IsError && mode == AssetBundleSourceMode.FromCache)
        {
            // InitializeSource keeps a source that came without error, so those that did load from
            // the cache must go first or they would stay in the old mode.
            Sources.RemoveAllSources();
            sources = InitializeSources(AssetBundleSourceMode.FromBackup);
            yield return sources;
            if (!sources.IsError)
            {
                // At 0, AssetBundleSource.Initialize no longer looks for a saved manifest, which
                // fits a device that now runs on the shipped copy. Save keeps this for the next
                // start.
                GameDatabase.AssetBundleManagerSettings.CurrentVersion = 0;
                GameDatabase.Save();
            }
        }

        // Leaves no half-filled set: SourceCount is then 0 and the caller is told false.
        if (sources.IsError)
            Sources.RemoveAllSources();
        onInitializeComplete?.Invoke(Sources.SourceCount > 0);
    }

    private AssetBundleSourceHandlerInitRequest InitializeSources(AssetBundleSourceMode mode)
    {
        Log.Info($"[AssetBundleManager]: 初期化： AssetBundleManager Initialize Sources: {mode}");
        // Takes start-up sources only, and for the shipped copy just those with a local backup: of
        // three start-up sources with one backup, FromCache gives three names and FromBackup one.
        return Sources.InitializeSources(mode, settings.GetSourceNames(true, mode == AssetBundleSourceMode.FromBackup));
    }
}
