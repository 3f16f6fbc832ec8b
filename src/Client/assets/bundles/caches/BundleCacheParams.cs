using Engine;

namespace Brannock.AssetBundles;

/// <summary>A folder for downloaded bundles.</summary>
[Fill]
public sealed record BundleCacheParams
{
    public string CacheName { get; set; } = "";

    /// <summary>Whether new downloads go here.</summary>
    public bool IsDefault { get; set; }

    /// <summary>Whether it is for bundles of one language.</summary>
    public bool IsLocalized { get; set; }

    /// <summary>The cache of the highest number is searched first.</summary>
    public int Priority { get; set; }
}
