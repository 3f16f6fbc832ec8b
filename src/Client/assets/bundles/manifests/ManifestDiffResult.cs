namespace Brannock.AssetBundles;

/// <summary>What must be done to come from one manifest to a newer one.</summary>
public sealed class ManifestDiffResult(BundleDownloadList downloadList, IReadOnlyList<string> removedBundles)
{
    public ManifestDiffResult()
        : this(new BundleDownloadList(), [])
    {
    }

    public BundleDownloadList NewBundlesDownloadList { get; } = downloadList;

    /// <summary>The bundles whose downloaded versions must all go, before anything is downloaded.</summary>
    public IReadOnlyList<string> RemovedBundles { get; } = removedBundles;
}
