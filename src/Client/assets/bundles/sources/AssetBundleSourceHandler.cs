/*
 * Keeps the list of bundle sources, starts and replaces them, and answers questions about a source
 * by its name. InitializeSource adds a source and runs its manifest task; the request it returns
 * waits in initializingSources until Update, called each frame, sees it done, raises
 * OnSourceInitialized and finishes it. UpdateSources gets the newest manifest of each named source
 * and gathers the differences from the one the device had. One source is the default:
 * SetDefaultSource picks it by priority, and GetSource gives it for an empty name.
 */
using System.Collections;
using Brannock.AssetBundles._Internal;
using Brannock.AssetBundles.Interfaces;
using Brannock.AssetBundles.Manager;
using Brannock.AssetBundles.Utility;
using Engine;

namespace Brannock.AssetBundles;

public delegate void OnSourceInitializedEventHandler(IAssetBundleSource source);

public sealed class AssetBundleSourceHandler : IAssetBundleSourceHandler
{
    /// <summary>The root source goes before all others, whatever the settings say.</summary>
    private const int RootPriority = 20;

    /// <summary>In the order in which they were added.</summary>
    private readonly List<AssetBundleSource> sources = [];

    private readonly List<AssetBundleSourceInitializeRequest> initializingSources = [];
    private readonly Component serviceManager;
    private readonly AssetBundleManager assetBundleService;
    private readonly AssetBundleSettings assetBundleSettings;
    private readonly AssetBundleSourceValidator sourceValidator;
    private readonly IAssetBundleErrorHandler defaultErrorHandler;

    public AssetBundleSourceHandler(Component serviceManager, AssetBundleManager assetBundleService, string rootSourceName, AssetBundleSettings assetBundleSettings, IAssetBundleErrorHandler defaultErrorHandler)
    {
        this.serviceManager = serviceManager;
        this.assetBundleService = assetBundleService;
        this.assetBundleSettings = assetBundleSettings;
        this.defaultErrorHandler = defaultErrorHandler;
        RootSourceName = rootSourceName;
        sourceValidator = new AssetBundleSourceValidator(serviceManager, assetBundleService.CacheHandler);
    }

    public event OnSourceInitializedEventHandler? OnSourceInitialized;

    public string RootSourceName { get; }

    public string DefaultSourceName { get; private set; } = "";

    /// <summary>
    /// A new list at each call, which lets RemoveAllSources remove sources while it walks through
    /// the names.
    /// </summary>
    public IReadOnlyList<string> SourceNames => sources.ConvertAll(source => source.SourceName);

    public int SourceCount => sources.Count;

    public ValidationResult LastSourceValidationResult => sourceValidator.Status;

    public AssetBundleSourceHandlerInitRequest InitializeSources(AssetBundleSourceMode sourceLoadType, IReadOnlyList<string> bundleSourceNames)
    {
        var request = new AssetBundleSourceHandlerInitRequest(bundleSourceNames.Count);
        foreach (var name in bundleSourceNames)
        {
            if (assetBundleSettings.HasSourceParameters(name))
            {
                InitializeSource(assetBundleSettings.GetSourceParameters(name), sourceLoadType).AddOnSourceInitializedCallback(request.OnSourceInitialized);
                continue;
            }

            Log.Error($"[AssetBundleManager:InitializeSources]: ソーズを見つけられません：{name}");
            // The request was made for the full count of names, so an unknown one has to be
            // reported to it too.
            request.OnSourceUnknown();
        }

        return request;
    }

    public AssetBundleSourceInitializeRequest InitializeSource(AssetBundleSourceParams sourceEntry, AssetBundleSourceMode sourceLoadType)
    {
        // A source already on its way is not started twice: the caller gets the running request,
        // whatever mode it asks for now.
        if (initializingSources.Find(running => running.SourceParams.Name == sourceEntry.Name) is { } known)
            return known;
        var source = GetSource(sourceEntry.Name);
        // A source without error is kept as it is, and sourceLoadType then has no effect; whoever
        // wants another mode has to remove the source first.
        if (source is null or { IsError: true })
        {
            RemoveSource(sourceEntry.Name);
            source = new AssetBundleSource(Complete(sourceEntry));
            sources.Add(source);
            serviceManager.StartTask(source.Initialize(assetBundleService, sourceLoadType, defaultErrorHandler));
        }

        var request = new AssetBundleSourceInitializeRequest(source);
        initializingSources.Add(request);
        return request;
    }

    public AssetBundleSourceHandlerUpdateRequest UpdateSources(IReadOnlyList<string> sourceNames)
    {
        var request = new AssetBundleSourceHandlerUpdateRequest();
        serviceManager.StartTask(UpdateSources(sourceNames, request));
        return request;
    }

    public bool RemoveSource(string sourceName, bool keepBundlesLoaded)
    {
        if (GetSource(sourceName) is not { } source)
            return false;
        if (!keepBundlesLoaded)
        {
            foreach (var bundle in source.GetAllBundleNames())
                assetBundleService.UnloadBundle(bundle, true, true);
        }

        if (assetBundleService.IsBundleLoaded(source.SourceFolder))
            assetBundleService.UnloadBundle(source.SourceFolder, false, false);
        sources.Remove(source);
        // The default passes to the highest priority left: with 3 and 7 remaining, to the one with
        // 7. With none left it becomes empty.
        if (source.SourceName == DefaultSourceName)
            DefaultSourceName = sources.MaxBy(other => other.Parameters.Priority)?.SourceName ?? "";
        return true;
    }

    /// <summary>
    /// Only takes the entry out. Loaded bundles and DefaultSourceName stay, so a new source of the
    /// same name steps into its place.
    /// </summary>
    public bool RemoveSource(string sourceName) => GetSource(sourceName) is { } source && sources.Remove(source);

    public void RemoveAllSources()
    {
        foreach (var name in SourceNames)
            RemoveSource(name, false);
    }

    public bool HasSource(string sourceName) => GetSource(sourceName) is not null;

    public bool IsSourceLocal(string sourceName) => GetSource(sourceName) is { SourceType: AssetBundleSourceType.StreamingAssets };

    public bool IsSourceInitialized(string sourceName) => GetSource(sourceName) is { IsInitialized: true };

    public bool BundleExists(string sourceName, string bundleName) => GetSource(sourceName)?.ContainsBundle(bundleName) ?? false;

    public bool BundleExists(string bundleName) => sources.Exists(source => source.ContainsBundle(bundleName));

    public long CalculateTotalSize(IReadOnlyList<BundleDownloadParameters>? downloadParams) =>
        downloadParams?.Sum(order => GetSource(order.SourceName)?.GetBundleDownloadSize(order.BundleName) ?? 0) ?? 0;

    public IReadOnlyList<string> GetAssetBundleNames(string sourceName) => GetSource(sourceName)?.GetAllBundleNames() ?? [];

    public Hash128? GetAssetBundleHash(string sourceName, string bundleName, bool isManifest) => GetSource(sourceName)?.GetBundleHash(bundleName, isManifest);

    public IReadOnlyList<string> GetAssetBundleDependencies(string sourceName, string bundleName) => GetSource(sourceName)?.GetBundleDependencies(bundleName) ?? [];

    public string GetAssetBundleUrl(string sourceName, string bundleName) => GetSource(sourceName)?.GetBundleUrl(bundleName) ?? "";

    public void SetSourceMode(AssetBundleSourceMode sourceMode) =>
        sources.ForEach(source => source.SetMode(sourceMode, assetBundleService.RemoteUrl, RootSourceName));

    public AssetBundleSourceMode GetSourceMode(string sourceName) => GetSource(sourceName)?.SourceMode ?? AssetBundleSourceMode.FromCache;

    /// <summary>
    /// Null means that the source is unknown; a source that has no manifest yet gives a new empty
    /// one.
    /// </summary>
    public CustomBundleManifestV2? GetSourceManifest(string sourceName) =>
        GetSource(sourceName) is { } source ? source.Manifest ?? new CustomBundleManifestV2() : null;

    public void ValidateSources(Action<ValidationResult> onValidationComplete)
    {
        if (sourceValidator.ClearResults())
            sourceValidator.Run(assetBundleService.CurrentClientVersion, onValidationComplete, assetBundleSettings.GetStartupSourceParameters());
    }

    public bool SetDefaultSource(AssetBundleSourceParams sourceParams)
    {
        // The first of equals stays: a default of priority 5 refuses another 5 and gives way to an
        // 8. A default whose source has been removed no longer counts.
        if (DefaultSourceName.Length > 0 && HasSource(DefaultSourceName)
            && assetBundleSettings.GetSourceParameters(DefaultSourceName).Priority >= sourceParams.Priority)
            return false;
        var isNew = DefaultSourceName != sourceParams.Name;
        DefaultSourceName = sourceParams.Name;
        return isNew;
    }

    public void Update()
    {
        // Goes backwards, so that RemoveAt does not shift the requests still to be visited.
        for (var i = initializingSources.Count - 1; i >= 0; i--)
        {
            var request = initializingSources[i];
            if (!request.IsDone)
                continue;
            // Out of the list before anyone is told, so a handler that starts the same source
            // again gets a new request and not this finished one.
            initializingSources.RemoveAt(i);
            // Comes before Finish, so the manager has already settled the default source when
            // Finish runs.
            OnSourceInitialized?.Invoke(request.Source);
            request.Finish();
        }
    }

    public void Shutdown() => sources.Clear();

    public AssetBundleSource? GetSource(string sourceName)
    {
        // All three spellings mean the default source, so HasSource("") asks whether there is one.
        var name = sourceName is "" or "Default" or "default" ? DefaultSourceName : sourceName;
        return sources.Find(source => source.SourceName == name);
    }

    /// <summary>
    /// Hands out the list itself, so it changes with later additions and removals.
    /// </summary>
    public IReadOnlyList<AssetBundleSource> GetAllSources() => sources;

    /// <summary>Adds what the settings leave open.</summary>
    private AssetBundleSourceParams Complete(AssetBundleSourceParams source)
    {
        // The root source takes the common mode even if its own entry names another. The with
        // expression makes a copy, so the settings do not change.
        if (source.Name == AssetBundleSourceParams.ROOT)
            return source with { SourceMode = assetBundleSettings.Mode, Priority = RootPriority };
        return source.SourceMode == AssetBundleSourceType.None ? source with { SourceMode = assetBundleSettings.Mode } : source;
    }

    private IEnumerator UpdateSources(IReadOnlyList<string> sourceNames, AssetBundleSourceHandlerUpdateRequest request)
    {
        var differences = new BundleManifestDiffTool();
        foreach (var name in sourceNames)
        {
            // The old source is held on to, since its manifest may be needed after it has been
            // replaced. One unknown name ends the whole update with an empty result and no error.
            if (GetSource(name) is not { } old)
            {
                request.SetUpdateComplete(new ManifestDiffResult(), false);
                yield break;
            }

            // Asks by RuntimeName, because SourceFolder can be the backup folder while the shipped
            // copy is in use, and downloaded manifests are not saved under that.
            var saved = new SavedManifest(old.Parameters.RuntimeName, assetBundleService.CurrentClientVersion);
            yield return saved;

            // A source that this update has only just added comes with its newest manifest.
            if (old.RemoteVersion != assetBundleService.ServerVersion)
            {
                // Without this, InitializeSources would keep the old source and fetch nothing.
                // This form of removal leaves loaded bundles and the default name alone.
                RemoveSource(old.SourceName);
                var initialization = InitializeSources(AssetBundleSourceMode.FromRemote, [old.SourceName]);
                yield return initialization;
                if (initialization.IsError)
                {
                    // The true marks an error; differences found for earlier sources are dropped.
                    request.SetUpdateComplete(null, true);
                    yield break;
                }
            }

            var newManifest = GetSourceManifest(old.SourceName)!;
            // The base is the saved manifest, else the one the old source holds, else an empty
            // one.
            yield return differences.RunInSteps(old.SourceName, saved.Manifest ?? old.Manifest ?? CustomBundleManifestV2.Empty, newManifest);
        }

        request.SetUpdateComplete(differences.MergeResults(), false);
    }
}
