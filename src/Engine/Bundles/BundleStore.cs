namespace Engine;

/// <summary>
/// The downloaded bundles: an ordered list of cache folders that are searched one after another, by a bundle's full name and the hash of its content.
/// Only complete files count as stored.
/// </summary>
public sealed class BundleStore
{
    private readonly List<BundleCache> caches = [];

    /// <summary>The store of this thread's stage.</summary>
    public static BundleStore Current => Stage.Current.Service<BundleStore>();

    /// <summary>False until there is a cache.</summary>
    public bool IsReady => caches.Count > 0;

    /// <summary>The caches in the order in which they are searched.</summary>
    public IReadOnlyList<BundleCache> Caches => caches;

    /// <summary>The cache that takes new bundles; the first one, until another has been chosen.</summary>
    public BundleCache? WritingCache { get; set; }

    public BundleCache? FindCache(string folder)
    {
        var path = Path.GetFullPath(folder);
        return caches.Find(cache => cache.Folder == path);
    }

    /// <summary>Adds a folder at the end of the list, with all that it holds. A folder that is there already stays where it is.</summary>
    public BundleCache AddCache(string folder)
    {
        if (FindCache(folder) is { } known)
            return known;
        var cache = new BundleCache(folder);
        caches.Add(cache);
        WritingCache ??= cache;
        return cache;
    }

    /// <summary>Has a cache searched just before another one.</summary>
    public void MoveBefore(BundleCache cache, BundleCache other)
    {
        if (cache == other || !caches.Contains(other) || !caches.Remove(cache))
            return;
        caches.Insert(caches.IndexOf(other), cache);
    }

    /// <summary>Takes a cache out of the list; its files stay.</summary>
    public void Detach(BundleCache cache)
    {
        caches.Remove(cache);
        if (WritingCache == cache)
            WritingCache = caches.FirstOrDefault();
    }

    /// <summary>The file of a bundle's version, or null when no cache has it.</summary>
    public string? Find(string name, Hash128 version)
    {
        foreach (var cache in caches)
        {
            if (cache.Find(name, version) is { } path)
                return path;
        }

        return null;
    }

    /// <summary>All versions of a bundle that any cache has.</summary>
    public List<Hash128> VersionsOf(string name) => [.. caches.SelectMany(cache => cache.VersionsOf(name)).Distinct()];

    /// <summary>Deletes a bundle from all caches, in every version but the one to keep.</summary>
    /// <returns>Whether everything could be deleted.</returns>
    public bool Drop(string name, Hash128? kept = null) => caches.Count(cache => !cache.Drop(name, kept)) == 0;
}
