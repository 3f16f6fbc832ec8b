namespace Brannock.AssetBundles;

/// <summary>Where the bundles of a source lie.</summary>
public enum AssetBundleSourceType
{
    /// <summary>Where the settings say.</summary>
    None = 0,
    Simulate = 1,
    LocalServer = 2,
    RemoteServer = 3,

    /// <summary>Among the files that came with the program.</summary>
    StreamingAssets = 4,
}
