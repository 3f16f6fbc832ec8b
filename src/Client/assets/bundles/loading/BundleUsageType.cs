namespace Brannock.AssetBundles;

public enum BundleUsageType
{
    /// <summary>Loaded for its own sake.</summary>
    Direct = 0,

    /// <summary>Loaded because another bundle needs it.</summary>
    Dependency = 1,
}
