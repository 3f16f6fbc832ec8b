using Brannock.Settings;
using Newtonsoft.Json;

namespace Brannock.AssetBundles.Manager;

/// <summary>What the device remembers of its bundles.</summary>
public sealed class AssetBundleManagerSettings : SettingsDataBase
{
    [JsonProperty("currentVersion")]
    private int currentVersion;

    /// <summary>The version of the bundles that the device holds; 0 before there is any.</summary>
    [JsonIgnore]
    public int CurrentVersion
    {
        get => currentVersion;
        set => SetProperty(ref currentVersion, value);
    }

    /// <summary>The version to work with, where another one than the installed is wanted.</summary>
    [JsonIgnore]
    public int Version => WantedVersion ?? CurrentVersion;

    [JsonIgnore]
    internal int? WantedVersion { get; set; }
}
