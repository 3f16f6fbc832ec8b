using Engine;

namespace Brannock.AssetBundles.Interfaces;

/// <summary>The folders of downloaded bundles, by name.</summary>
public interface IAssetBundleCache
{
    /// <summary>Deletes all downloaded bundles, and what the given folder holds.</summary>
    void ClearCache(string sourceDataFolderPath);

    bool HasCache(string cacheName);

    /// <summary>Adds a cache, unless there is one of this name.</summary>
    bool Initialize(string cacheName, CacheFlags flags, bool setCurrent, int priority);

    /// <param name="bundleName">The full name.</param>
    /// <param name="hash">Null for any version.</param>
    bool IsBundleCached(string bundleName, Hash128? hash = null);

    bool IsVersionCached(string bundleName, Hash128 hash);

    /// <summary>Deletes the downloaded versions of a bundle, but for the one to keep.</summary>
    bool RemoveBundle(string bundleName, Hash128? bundleToKeep = null);

    /// <summary>Has new downloads go into a cache; false when there is none of this name.</summary>
    bool SetCurrent(string cacheName);

    /// <summary>Has new downloads go into the first cache with all of these flags.</summary>
    bool SetCurrentFromFlags(CacheFlags flags);

    bool SetCurrentToDefault(bool isLocalized);

    void Shutdown();
}
