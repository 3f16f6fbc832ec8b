using Brannock.Settings;
using Newtonsoft.Json;

namespace Brannock.AssetBundles.Manager;

/// <summary>What the device remembers of its bundles.</summary>
public sealed class AssetBundleManagerSettings : SettingsDataBase
{
    [JsonProperty("currentVersion")]
    private int currentVersion;

    [JsonProperty("edition")]
    private string edition = "";

    /// <summary>The version of the bundles that the device holds; 0 before there is any.</summary>
    [JsonIgnore]
    public int CurrentVersion
    {
        get => currentVersion;
        set => SetProperty(ref currentVersion, value);
    }

    /// <summary>The <see cref="ShippedEdition"/> of the program that has last brought the bundles up to date.</summary>
    [JsonIgnore]
    public string Edition
    {
        get => edition;
        set => SetProperty(ref edition, value);
    }

    /// <summary>The version to work with, where another one than the installed is wanted.</summary>
    [JsonIgnore]
    public int Version => WantedVersion ?? CurrentVersion;

    [JsonIgnore]
    internal int? WantedVersion { get; set; }
}
