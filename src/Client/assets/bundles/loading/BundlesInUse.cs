using Brannock.AssetBundles.Interfaces;
using Brannock.Network;
using Brannock.Utility;
using Engine;

namespace Brannock.AssetBundles._Internal;

/// <summary>
/// All bundles that somebody uses, from the wish to the unloading. A use of a bundle is also one of all that it needs, so each can go
/// as soon as its own count is zero. A load that fails takes all uses of its bundle with it; what needs that bundle stays, but is incomplete
/// until somebody loads it anew.
/// </summary>
internal sealed class BundlesInUse(IAssetBundleSourceHandler sources, IAssetBundleCache cache, IAssetBundleErrorHandler errorHandler, int maxLoads)
{
    private const string Unloaded = "The bundle was unloaded.";

    /// <summary>By full names. What the bundles need never leads back to them.</summary>
    private readonly Dictionary<string, AssetBundleMetaInfo> records = [];

    /// <summary>The full names that a bundle's name has led to, the newest last; there are more than one after a change of language.</summary>
    private readonly Dictionary<string, List<string>> localizedNames = [];

    private readonly Dictionary<string, string> downloadErrors = [];
    private readonly Queue<AssetBundleLoaderBase> queuedAssetBundles = new();
    private readonly List<AssetBundleLoaderBase> loadingAssetBundles = [];

    public event Action<BundleDownloadParameters>? Downloaded;

    public int NumLoadedBundles => records.Values.Count(record => record.Bundle is not null);

    /// <summary>Counts one more use of a bundle, and loads it and all that it needs as far as they are not there yet.</summary>
    public AssetBundleLoaderBase Load(BundleDownloadParameters order)
    {
        Localize(order);
        Use(order, BundleUsageType.Direct, 1);
        var record = records[order.BundleName];
        return record.Loader ?? AssetBundleLoader.CreateFinishedRequest(order, record.Bundle!);
    }

    /// <inheritdoc cref="IAssetBundleService.UnloadBundle"/>
    public bool Unload(string bundleName, bool unloadLoadedObjects, bool unloadDependencies) =>
        GiveBack(FullName(bundleName), 1, unloadLoadedObjects, unloadDependencies);

    /// <summary>Takes a bundle out of memory, whoever uses it.</summary>
    public void Remove(string fullName, bool unloadLoadedObjects) => Remove([fullName], unloadLoadedObjects, "The bundle was removed.");

    /// <inheritdoc cref="IAssetBundleService.UnloadAllBundles"/>
    public bool UnloadAll(bool keepManifests, bool unloadLoadedObjects, bool keepTimeTrack)
    {
        var unloaded = new HashSet<string>();
        var isTimeUp = false;
        foreach (var (name, record) in records.ToArray())
        {
            if (record.Bundle is not { } bundle || (keepManifests && bundle.IsManifest))
                continue;
            if (isTimeUp)
                break;
            Drop(name, unloadLoadedObjects, Unloaded);
            unloaded.Add(name);
            isTimeUp = keepTimeTrack && GameTimeUtils.IsAboveFrameTimeBudget();
        }

        MarkIncomplete(unloaded, Unloaded);
        return records.Values.Any(record => record.Bundle is { } bundle && !(keepManifests && bundle.IsManifest));
    }

    public AssetBundleMetaInfo? Find(string bundleName) => records.GetValueOrDefault(FullName(bundleName));

    /// <summary>The bundle, once it is in memory with all that it needs.</summary>
    public LoadedAssetBundle? FindReady(string bundleName) =>
        Find(bundleName) is { Bundle: { } bundle, Error.Length: 0 } record && Array.TrueForAll(record.Dependencies ?? [], needed => FindReady(needed) is not null) ? bundle : null;

    /// <summary>Why a bundle will never be ready; empty as long as it may.</summary>
    /// <param name="fullName">The bundle.</param>
    /// <param name="isInUse">False when the asker's own load of it has ended.</param>
    public string ErrorOf(string fullName, bool isInUse)
    {
        if (!isInUse || !records.TryGetValue(fullName, out var record))
            return downloadErrors.GetValueOrDefault(fullName, Unloaded);
        if (record.Error.Length > 0)
            return record.Error;
        foreach (var needed in record.Dependencies ?? [])
        {
            if (ErrorOf(needed, true) is { Length: > 0 } error)
                return error;
        }

        return "";
    }

    public bool TryGetDownloadError(string bundleName, out string errorMessage)
    {
        errorMessage = downloadErrors.GetValueOrDefault(bundleName) ?? downloadErrors.GetValueOrDefault(FullName(bundleName), "");
        return errorMessage.Length > 0;
    }

    /// <summary>The loads under way of a bundle and of all that it needs.</summary>
    public IEnumerable<AssetBundleLoaderBase> LoadersOf(string bundleName)
    {
        if (Find(bundleName) is not { } record)
            return [];
        var needed = (record.Dependencies ?? []).SelectMany(LoadersOf);
        return record.Loader is { } loader ? needed.Append(loader) : needed;
    }

    /// <summary>Ends the loads that have not begun.</summary>
    public void ClearQueue()
    {
        var dropped = queuedAssetBundles.ToArray();
        queuedAssetBundles.Clear();
        Fail([.. dropped.Where(loader => !loader.IsDone).Select(loader => loader.Settings.BundleName)], "The download was cancelled.");
        foreach (var loader in dropped)
            loader.TriggerCompleteCallback();
    }

    /// <summary>Ends every load.</summary>
    public void Abort()
    {
        ClearQueue();
        loadingAssetBundles.ForEach(loader => loader.Abort());
    }

    /// <summary>Called once a frame.</summary>
    public void Update()
    {
        while (loadingAssetBundles.Count < maxLoads && queuedAssetBundles.TryDequeue(out var next))
            Start(next);
        for (var i = 0; i < loadingAssetBundles.Count;)
        {
            var loader = loadingAssetBundles[i];
            if (loader.Update())
            {
                i++;
            }
            else
            {
                loadingAssetBundles.RemoveAt(i);
                Finish(loader);
            }

            if (GameTimeUtils.IsAboveFrameTimeBudget())
                return;
        }
    }

    /// <summary>Forgets everything, at once.</summary>
    public void Clear()
    {
        Abort();
        while (loadingAssetBundles.Count > 0)
        {
            var loader = loadingAssetBundles[^1];
            loadingAssetBundles.RemoveAt(loadingAssetBundles.Count - 1);
            Finish(loader);
        }

        UnloadAll(false, true, false);
    }

    private static bool IsLocalized(string fullName) => fullName.Contains('/');

    /// <summary>The name under which a bundle is in use, for callers who know nothing of languages.</summary>
    private string FullName(string bundleName)
    {
        if (records.ContainsKey(bundleName) || !localizedNames.TryGetValue(bundleName, out var variants))
            return bundleName;
        return variants.FindLast(records.ContainsKey) ?? variants[^1];
    }

    private void Localize(BundleDownloadParameters order)
    {
        var name = order.BundleName;
        if (order.IsManifest || !order.IsLocalizeCheck || FindVariant(order.SourceName, name) is not { } variant)
            return;
        order._Localize(variant);
        if (!localizedNames.TryGetValue(name, out var variants))
            localizedNames.Add(name, variants = []);
        variants.Remove(variant);
        variants.Add(variant);
    }

    /// <summary>The same bundle in the player's language, if the source has such a one.</summary>
    private string? FindVariant(string sourceName, string bundleName)
    {
        var variant = $"{Localization.CurrentLanguageCode}/{bundleName}";
        return sources.BundleExists(sourceName, variant) ? variant : null;
    }

    private void Use(BundleDownloadParameters order, BundleUsageType usage, int uses)
    {
        var isNew = !records.TryGetValue(order.BundleName, out var record);
        if (record is null)
        {
            downloadErrors.Remove(order.BundleName);
            record = new AssetBundleMetaInfo(IsLocalized(order.BundleName), usage);
            records.Add(order.BundleName, record);
        }

        // A new record has its first use already.
        record.IncrDependencyRefCount(isNew ? uses - 1 : uses);
        record.Error = "";
        if (record.Dependencies is null && order is { SkipDependencies: false, IsManifest: false })
        {
            record.Dependencies = FindDependencies(order);
            // From now on everybody who uses the bundle uses what it needs, too.
            uses = record.DependencyRefCount;
        }

        foreach (var needed in record.Dependencies ?? [])
            Use(order.Copy(needed), BundleUsageType.Dependency, uses);
        if (!isNew)
            return;
        record.Loader = new AssetBundleLoader(order, order.CustomErrorHandler ?? errorHandler);
        if (loadingAssetBundles.Count < maxLoads)
            Start(record.Loader);
        else
            queuedAssetBundles.Enqueue(record.Loader);
    }

    private string[] FindDependencies(BundleDownloadParameters order)
    {
        var found = new List<string>();
        foreach (var name in sources.GetAssetBundleDependencies(order.SourceName, order.BundleName))
        {
            var needed = (order.IsLocalizeCheck ? FindVariant(order.SourceName, name) : null) ?? name;
            if (Needs(needed, order.BundleName))
                Log.Error($"[AssetBundleManager]: Circular Dependency Detected! Bundle: {needed}");
            else
                found.Add(needed);
        }

        return [.. found];
    }

    private bool Needs(string fullName, string other) =>
        fullName == other || Array.Exists(records.GetValueOrDefault(fullName)?.Dependencies ?? [], needed => Needs(needed, other));

    private bool GiveBack(string fullName, int uses, bool unloadLoadedObjects, bool unloadDependencies)
    {
        if (!records.TryGetValue(fullName, out var record) || record.DependencyRefCount == 0)
            return false;
        var isUnused = record.DecrDependencyRefCount(Math.Min(uses, record.DependencyRefCount)) == 0;
        if (isUnused && record.Bundle is { } bundle)
        {
            bundle.UnloadBundle(unloadLoadedObjects);
            records.Remove(fullName);
        }

        foreach (var needed in unloadDependencies ? record.Dependencies ?? [] : [])
            GiveBack(needed, uses, unloadLoadedObjects, true);
        return !isUnused || record.Bundle is not null;
    }

    private void Start(AssetBundleLoaderBase loader)
    {
        loadingAssetBundles.Add(loader);
        if (loader.IsDone)
            return;
        var order = loader.Settings;
        var version = sources.GetSourceManifest(order.SourceName)?.GetEntry(order.BundleName);
        if (version is null && !order.IsManifest)
        {
            // Nothing is wrong with the connection, so the player need not hear of it.
            loader.SetError("There is no such bundle.");
            return;
        }

        if (order.BundleHash is null || order.BundleHash == version?.Hash)
            order._SetHash(version?.Hash, version?.Size ?? 0, version?.CheckSum ?? 0);
        cache.SetCurrentToDefault(IsLocalized(order.BundleName));
        loader.StartDownload(NetworkManager.GetNetworkHttpServer()!, sources.GetAssetBundleUrl(order.SourceName, order.BundleName), sources.GetSourceMode(order.SourceName));
    }

    private void Finish(AssetBundleLoaderBase loader)
    {
        loader.TriggerCompleteCallback();
        var order = loader.Settings;
        var bundle = loader.GetLoadedBundle();
        if (!records.TryGetValue(order.BundleName, out var record) || record.Loader != loader)
        {
            // Everybody has given it up meanwhile.
            bundle?.UnloadBundle(true);
        }
        else if (loader.IsError || bundle is null)
        {
            Log.Error($"Download Error! Bundle: {order.BundleName} Error: {loader.ErrorString}");
            bundle?.UnloadBundle(true);
            Fail([order.BundleName], loader.ErrorString);
        }
        else if (record.DependencyRefCount == 0)
        {
            bundle.UnloadBundle(true);
            records.Remove(order.BundleName);
        }
        else
        {
            record.Bundle = bundle;
            record.Loader = null;
            Downloaded?.Invoke(order);
        }

        loader.Dispose();
    }

    private void Fail(HashSet<string> fullNames, string error)
    {
        foreach (var name in fullNames)
            downloadErrors[name] = error;
        Remove(fullNames, false, error);
    }

    private void Remove(HashSet<string> fullNames, bool unloadLoadedObjects, string reason)
    {
        foreach (var name in fullNames)
            Drop(name, unloadLoadedObjects, reason);
        MarkIncomplete(fullNames, reason);
    }

    private void Drop(string fullName, bool unloadLoadedObjects, string reason)
    {
        if (!records.Remove(fullName, out var record))
            return;
        if (record.Loader is { IsDone: false } loader)
            loader.SetError(reason);
        record.Bundle?.UnloadBundle(unloadLoadedObjects);
        GiveBackNeeds(record, unloadLoadedObjects);
    }

    /// <summary>Whatever needs one of the dropped bundles uses nothing any more, until it is loaded anew.</summary>
    private void MarkIncomplete(HashSet<string> dropped, string reason)
    {
        foreach (var record in records.Values.Where(record => Array.Exists(record.Dependencies ?? [], dropped.Contains)).ToList())
        {
            record.Error = reason;
            GiveBackNeeds(record, false);
        }
    }

    private void GiveBackNeeds(AssetBundleMetaInfo record, bool unloadLoadedObjects)
    {
        foreach (var needed in record.Dependencies ?? [])
            GiveBack(needed, record.DependencyRefCount, unloadLoadedObjects, true);
        record.Dependencies = null;
    }
}
