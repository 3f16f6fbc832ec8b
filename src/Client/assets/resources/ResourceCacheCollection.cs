namespace Brannock.Resource;

/// <summary>Caches by name, in any case.</summary>
public sealed class ResourceCacheCollection
{
    private readonly Dictionary<string, ResourceCache> caches = [];

    public ResourceCache? this[string cacheName] => Get(cacheName);

    public ResourceCache? Get(string cacheName) => caches.GetValueOrDefault(cacheName.ToLowerInvariant());

    public ResourceCache GetOrCreateCache(string cacheName)
    {
        var name = cacheName.ToLowerInvariant();
        if (!caches.TryGetValue(name, out var cache))
            caches.Add(name, cache = new ResourceCache(name));
        return cache;
    }

    /// <summary>Forgets a cache; what it has loaded stays in memory.</summary>
    public void Remove(string cacheName) => caches.Remove(cacheName.ToLowerInvariant());
}
