using Engine;

namespace Brannock.AssetBundles;

/// <summary>What the settings say of one source. Two are equal when they lead to the same bundles.</summary>
[Fill]
public sealed record AssetBundleSourceParams
{
    /// <summary>The source of the platform's own bundles, whose folder has the platform's name.</summary>
    public const string ROOT = "Platform";

    public static AssetBundleSourceParams Empty { get; } = new();

    public string Name { get; set; } = "";

    public AssetBundleSourceType SourceMode { get; set; }

    public BundleManifestType ManifestType { get; set; }

    /// <summary>Whether the game needs the source from the start.</summary>
    public bool InitializeOnStartup { get; set; }

    /// <summary>The source of the highest number is the default one.</summary>
    public int Priority { get; set; }

    /// <summary>Whether each language has a folder of its own.</summary>
    public bool IsLocalized { get; set; }

    public bool HasFileSizeManifest { get; set; }

    /// <summary>Whether a copy comes with the program, to start with before anything was downloaded.</summary>
    public bool androidUseBackup { get; set; }

    /// <summary>The same for another platform.</summary>
    public bool iosUseBackup { get; set; }

    /// <summary>The copy's folder.</summary>
    public string localBackupSourceName { get; set; } = "";

    public BundleManifestType backupManifestType { get; set; }

    /// <summary>The source's folder.</summary>
    public string RuntimeName => Name == ROOT ? PlatformUtility.GetPlatformName() : Name;

    public bool HasLocalBackup => androidUseBackup;

    public string LocalBackupSourceName => HasLocalBackup ? localBackupSourceName : "";

    public BundleManifestType BackupManifestType => backupManifestType;

    public bool IsEmpty() => Equals(Empty);

    public bool Equals(AssetBundleSourceParams? other) =>
        other is not null && Name == other.Name && SourceMode == other.SourceMode && IsLocalized == other.IsLocalized;

    public override int GetHashCode() => HashCode.Combine(Name, SourceMode);
}
