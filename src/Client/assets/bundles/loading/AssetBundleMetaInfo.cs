namespace Brannock.AssetBundles;

/// <summary>What the service knows of a bundle that somebody wants: queued, on its way, or in memory.</summary>
public sealed class AssetBundleMetaInfo(bool isLocalized, BundleUsageType usageType)
{
    /// <summary>The full names of the bundles that this one needs directly; null while nobody has asked for them.</summary>
    public string[]? Dependencies { get; internal set; }

    public bool IsLocalized { get; } = isLocalized;

    public BundleUsageType UsageType { get; private set; } = usageType;

    /// <summary>How many uses are not given back yet. A use of a bundle is also one of all that it needs.</summary>
    public int DependencyRefCount { get; private set; } = 1;

    /// <summary>The load under way; null once there is a <see cref="Bundle"/>.</summary>
    internal AssetBundleLoaderBase? Loader { get; set; }

    internal LoadedAssetBundle? Bundle { get; set; }

    /// <summary>Why the bundle lacks something that it needs; empty when it does not.</summary>
    internal string Error { get; set; } = "";

    public int IncrDependencyRefCount(int uses = 1) => DependencyRefCount += uses;

    public int DecrDependencyRefCount(int uses = 1) => DependencyRefCount -= uses;

    public void ChangeUsageType(BundleUsageType type) => UsageType = type;
}
