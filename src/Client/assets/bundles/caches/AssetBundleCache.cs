/*
 * Keeps the named folders in which downloaded bundles are stored, and passes questions about
 * stored bundles on to the shared BundleStore. Initialize makes a folder known to the store and
 * notes its name, flags and priority here; the SetCurrent methods then choose which of them takes
 * new files. A cache must be initialized before it can be chosen, and again after ClearCache or
 * Shutdown, since both empty the list.
 */
using Brannock.AssetBundles.Interfaces;
using Brannock.Utility;
using Engine;

namespace Brannock.AssetBundles;

public sealed class AssetBundleCache(string baseFolderPath) : IAssetBundleCache
{
    private readonly List<CacheEntry> caches = [];
    private readonly BundleStore store = BundleStore.Current;

    public bool Initialize(string cacheName, CacheFlags flags, bool setCurrent, int priority)
    {
        // A second call with a known name changes nothing: its flags, priority and setCurrent are
        // ignored.
        if (HasCache(cacheName))
            return true;

        // Where it cannot be made, the game still plays what came with it.
        var folder = FileUtils.CombinePath(baseFolderPath, cacheName);
        FileUtils.EnsurePath(folder);
        caches.Add(new CacheEntry(cacheName, flags, store.AddCache(folder), priority));
        if (caches.Count > 1)
            Sort();
        if (setCurrent)
            SetCurrent(cacheName);
        return true;
    }

    public bool HasCache(string cacheName) => Find(cacheName) is not null;

    public bool SetCurrent(string cacheName)
    {
        if (Find(cacheName) is not { } entry)
            return false;
        store.WritingCache = entry.Cache;
        return true;
    }

    public bool SetCurrentFromFlags(CacheFlags flags) => caches.Find(cache => cache.HasFlag(flags)) is { } entry && SetCurrent(entry.CacheName);

    public bool SetCurrentToDefault(bool isLocalized) => SetCurrentFromFlags(isLocalized ? CacheFlags.IsDefault | CacheFlags.IsLocalized : CacheFlags.IsDefault);

    /// <summary>
    /// Without a hash, any stored version will do; until the store is ready the answer is false.
    /// </summary>
    public bool IsBundleCached(string bundleName, Hash128? hash = null) =>
        store.IsReady && store.VersionsOf(bundleName) is var versions && (hash is { } wanted ? versions.Contains(wanted) : versions.Count > 0);

    public bool IsVersionCached(string bundleName, Hash128 hash) => store.Find(bundleName, hash) is not null;

    public bool RemoveBundle(string bundleName, Hash128? bundleToKeep = null) => store.Drop(bundleName, bundleToKeep);

    public void ClearCache(string sourceDataFolderPath)
    {
        foreach (var entry in caches)
            entry.Cache.Clear();
        caches.Clear();
        if (FileUtils.SafeDeleteFolder(sourceDataFolderPath, true))
            FileUtils.EnsurePath(sourceDataFolderPath);
    }

    public void Shutdown()
    {
        foreach (var entry in caches)
            store.Detach(entry.Cache);
        caches.Clear();
    }

    private CacheEntry? Find(string cacheName) => caches.Find(cache => cache.CacheName == cacheName);

    /// <summary>Has the caches searched before all others, the one of the highest priority first.</summary>
    private void Sort()
    {
        // The store's list is read anew at each step, when the places before this one are settled:
        // priorities 1, 5, 3 become 5, 3, 1. Equal priorities keep the order in which they were
        // added.
        foreach (var (place, entry) in caches.OrderByDescending(cache => cache.Priority).Index())
            store.MoveBefore(entry.Cache, store.Caches[place]);
    }

    private sealed record CacheEntry(string CacheName, CacheFlags Flags, BundleCache Cache, int Priority)
    {
        /// <summary>
        /// Further flags on the cache do not matter: 3 &amp; 2 is 2, so a localized default cache
        /// also answers to IsDefault alone.
        /// </summary>
        public bool HasFlag(CacheFlags flags) => (Flags & flags) == flags;
    }
}
