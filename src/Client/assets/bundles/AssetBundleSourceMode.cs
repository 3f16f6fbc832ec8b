namespace Brannock.AssetBundles;

/// <summary>From where a source takes its manifest and its bundles this time.</summary>
public enum AssetBundleSourceMode
{
    /// <summary>What was downloaded before; nothing is fetched.</summary>
    FromCache = 0,

    FromRemote = 1,

    /// <summary>The copy that came with the program.</summary>
    FromBackup = 2,
}
