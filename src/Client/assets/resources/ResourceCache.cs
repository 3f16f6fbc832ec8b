/*
 * Counts the loads of each asset name, so that GameResourceManager can tell when a bundle is no
 * longer needed. Add makes an entry or raises its count; both forms of Remove lower it and return
 * the references whose entries are gone. The manager then unloads those bundles that none of the
 * remaining Resources needs.
 */
using Engine;

namespace Brannock.Resource;

/// <summary>The assets that one part of the game has loaded, by name.</summary>
public sealed class ResourceCache(string cacheName) : IResourceCacheInternal
{
    private readonly Dictionary<string, CacheEntry> entries = [];

    public string Name { get; } = cacheName;

    /// <summary>The bundles that the cache uses, each once, as long as it has a name out of them.</summary>
    internal HashSet<string> Bundles { get; } = [];

    internal IEnumerable<ResourceRef> Resources => entries.Values.Select(entry => entry.Ref);

    void IResourceCacheInternal.Add(IReadOnlyList<ResourceRef> resources, IReadOnlyList<object?>? objects)
    {
        foreach (var (i, resource) in resources.Index())
        {
            // The first load settles the object: a later one with the same hash only raises the
            // count, and its object is ignored.
            if (!entries.TryGetValue(resource.Name, out var entry))
                entries.Add(resource.Name, new CacheEntry(resource, objects?[i]));
            else if (entry.Ref.Hash == resource.Hash)
                entry.RefCount++;
            else
                Log.Error($"[ResourceCache]: Key Already Exists: {resource.Name}");
        }
    }

    /// <summary>
    /// The filter itself lowers the counts, so it must run just once; building the list here sees
    /// to that.
    /// </summary>
    List<ResourceRef> IResourceCacheInternal.Remove(IReadOnlyList<ResourceRef> resources) =>
        // One of the same name that was refused holds nothing.
        [.. resources.Where(resource => entries.TryGetValue(resource.Name, out var entry) && entry.Ref.Hash == resource.Hash && GiveBack(entry))];

    List<ResourceRef> IResourceCacheInternal.Remove(IReadOnlyList<string> resourceNames)
    {
        var unused = new List<ResourceRef>();
        foreach (var name in resourceNames)
        {
            if (entries.TryGetValue(name, out var entry) && GiveBack(entry))
                unused.Add(entry.Ref);
        }

        return unused;
    }

    ResourceRef? IResourceCacheInternal.GetRef(string assetName) => entries.GetValueOrDefault(assetName)?.Ref;

    T? IResourceCacheInternal.GetPreloadAsset<T>(string assetName)
        where T : class
        => entries.GetValueOrDefault(assetName)?.Obj as T;

    /// <summary>
    /// After two loads, the first call leaves 1 and gives false; the second reaches 0, removes the
    /// entry and gives true.
    /// </summary>
    private bool GiveBack(CacheEntry entry) => --entry.RefCount == 0 && entries.Remove(entry.Ref.Name);

    private sealed class CacheEntry(ResourceRef resource, object? asset)
    {
        public ResourceRef Ref { get; } = resource;

        public object? Obj { get; } = asset;

        public int RefCount { get; set; } = 1;
    }
}
