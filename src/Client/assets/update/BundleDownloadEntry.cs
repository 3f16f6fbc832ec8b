using Brannock.AssetBundles;
using Engine;

/// <param name="BundleDownload">Orders the bundle.</param>
/// <param name="NewBundleHash">The version that stays on the device afterwards.</param>
public readonly record struct BundleDownloadEntry(BundleDownloadParameters BundleDownload, Hash128 NewBundleHash);
