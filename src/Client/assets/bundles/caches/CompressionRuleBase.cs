namespace Brannock.AssetBundles;

/// <summary>Says how some of the stored bundles are to be packed.</summary>
public abstract class CompressionRuleBase(BundleCompression compression)
{
    public BundleCompression Compression { get; } = compression;

    public abstract bool Check(FileInfo file);
}
