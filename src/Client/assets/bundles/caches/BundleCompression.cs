namespace Brannock.AssetBundles;

/// <summary>How the files of stored bundles are packed.</summary>
public enum BundleCompression
{
    Uncompressed,
    Lz4,
}
