namespace Brannock.Resource;

/// <summary>What <see cref="GameResourceManager"/> alone does with a cache.</summary>
public interface IResourceCacheInternal
{
    /// <summary>Counts one more load of each name.</summary>
    /// <param name="resources">What was loaded.</param>
    /// <param name="objects">The assets, in the same order; null when only their bundles were loaded.</param>
    void Add(IReadOnlyList<ResourceRef> resources, IReadOnlyList<object?>? objects);

    /// <summary>Counts one load less of each name.</summary>
    /// <returns>Those that nobody needs any more.</returns>
    List<ResourceRef> Remove(IReadOnlyList<ResourceRef> resources);

    /// <inheritdoc cref="Remove(IReadOnlyList{ResourceRef})"/>
    List<ResourceRef> Remove(IReadOnlyList<string> resourceNames);

    T? GetPreloadAsset<T>(string assetName)
        where T : class;

    ResourceRef? GetRef(string assetName);
}
