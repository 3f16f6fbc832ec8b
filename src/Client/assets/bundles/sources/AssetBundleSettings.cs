using Brannock.AssetBundles.Interfaces;
using Engine;

namespace Brannock.AssetBundles;

/// <summary>Which sources and caches of bundles the game has.</summary>
public sealed class AssetBundleSettings : IAssetBundleSettings
{
    /// <summary>The name of the data asset.</summary>
    public const string DEFAULT_SETTINGS_NAME = "DefaultAssetBundleManagerSettings";

    /// <summary>Where the bundles of all sources lie that do not say it themselves.</summary>
    [Fill]
    public AssetBundleSourceType Mode { get; set; } = AssetBundleSourceType.LocalServer;

    /// <summary>How many bundles may load at the same time.</summary>
    [Fill]
    public int MaxAssetLoads { get; set; }

    public int MaxBundleLoads => MaxAssetLoads;

    [Fill]
    public List<AssetBundleSourceParams> Sources { get; set; } = [];

    /// <summary>The folder of the caches, in the persistent folder.</summary>
    [Fill]
    public string CacheFolderName { get; set; } = "";

    [Fill]
    public List<BundleCacheParams> CacheParams { get; set; } = [];

    /// <summary>Where the bundles are when nobody can be asked.</summary>
    [Fill]
    public string BaseUrl { get; set; } = "";

    [Fill]
    public int BaseVersion { get; set; }

    [Fill]
    public bool IsDevLogging { get; set; }

    public IReadOnlyList<AssetBundleSourceParams> GetAllSourceParameters() => Sources;

    public IReadOnlyList<BundleCacheParams> GetAllCacheParameters() => CacheParams;

    public List<string> GetSourceNames(bool startupOnly, bool useBackup) =>
    [
        .. Sources.Where(source => (!startupOnly || source.InitializeOnStartup) && (!useBackup || source.HasLocalBackup)).Select(source => source.Name),
    ];

    public List<AssetBundleSourceParams> GetStartupSourceParameters() => Sources.FindAll(source => source.InitializeOnStartup);

    /// <summary>The folder of each start-up source's copy; null for a source without one.</summary>
    public List<string?> GetStartupBackupSourceNames() =>
        GetStartupSourceParameters().ConvertAll(source => source.HasLocalBackup ? source.LocalBackupSourceName : null);

    /// <summary>The parameters of a source; the root source also goes by the platform's name.</summary>
    public AssetBundleSourceParams GetSourceParameters(string sourceName) => Find(sourceName) ?? AssetBundleSourceParams.Empty;

    public bool HasSourceParameters(string sourceName) => Find(sourceName) is not null;

    private AssetBundleSourceParams? Find(string sourceName)
    {
        var name = sourceName == PlatformUtility.GetPlatformName() ? AssetBundleSourceParams.ROOT : sourceName;
        return Sources.Find(source => source.Name == name);
    }
}
