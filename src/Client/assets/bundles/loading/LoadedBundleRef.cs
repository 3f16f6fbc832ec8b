namespace Brannock.AssetBundles;

/// <summary>Tells whether a bundle is still in memory.</summary>
public sealed class LoadedBundleRef(LoadedAssetBundle loadedBundle)
{
    public string BundleName => loadedBundle.BundleName;

    public bool IsValid => loadedBundle.IsValid;
}
