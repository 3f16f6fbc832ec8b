using Engine;

namespace Brannock.AssetBundles;

/// <summary>A folder for downloaded bundles.</summary>
public sealed record BundleCacheParams
{
    [Fill]
    public string CacheName { get; set; } = "";

    /// <summary>Whether new downloads go here.</summary>
    [Fill]
    public bool IsDefault { get; set; }

    /// <summary>Whether it is for bundles of one language.</summary>
    [Fill]
    public bool IsLocalized { get; set; }

    /// <summary>The cache of the highest number is searched first.</summary>
    [Fill]
    public int Priority { get; set; }
}
