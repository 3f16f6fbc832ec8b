namespace Brannock.AssetBundles;

public enum BundleManifestType
{
    /// <summary>A bundle that holds a list of the others.</summary>
    Engine = 0,

    /// <summary>A file of its own; see <see cref="CustomBundleManifestV2"/>.</summary>
    Custom = 1,
}
