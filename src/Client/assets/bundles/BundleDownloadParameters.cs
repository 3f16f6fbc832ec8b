using Brannock.AssetBundles.Interfaces;
using Engine;

namespace Brannock.AssetBundles;

/// <summary>
/// Orders a bundle, or an asset out of it. The service completes an order while it carries it out, so each load needs its own.
/// </summary>
public sealed class BundleDownloadParameters
{
    /// <summary>Stands in place of an asset's name for all assets of the wanted type.</summary>
    public const string ALL_ASSETS = "_ALL";

    /// <summary>Orders a bundle of the default source, in the player's language if there is such a one.</summary>
    public BundleDownloadParameters(string bundleName, string assetName)
    {
        BundleName = bundleName;
        AssetName = assetName;
        IsLocalizeCheck = true;
    }

    public BundleDownloadParameters(string bundleName, string assetName, string? bundleSourceName)
        : this(bundleName, assetName, false, bundleSourceName, null, false)
    {
    }

    public BundleDownloadParameters(string bundleName, string assetName, bool isLocalized)
        : this(bundleName, assetName, isLocalized, "", null, false)
    {
    }

    /// <param name="bundleName">Any case; bundles have lower-case names.</param>
    /// <param name="assetName">Empty for the bundle alone.</param>
    /// <param name="isLocalized">Whether to look for a variant in the player's language first.</param>
    /// <param name="bundleSourceName">Empty for the default source.</param>
    /// <param name="customBundleHash">Another version than the manifest's.</param>
    /// <param name="skipDependencies">Whether to leave out what the bundle needs.</param>
    public BundleDownloadParameters(string bundleName, string assetName, bool isLocalized, string? bundleSourceName, Hash128? customBundleHash, bool skipDependencies)
    {
        BundleName = bundleName.ToLowerInvariant();
        AssetName = assetName;
        IsLocalizeCheck = isLocalized;
        SourceName = bundleSourceName ?? "";
        BundleHash = customBundleHash;
        SkipDependencies = skipDependencies;
    }

    /// <summary>Orders an asset of a bundle that is loaded already.</summary>
    public BundleDownloadParameters(LoadedBundleRef loadedBundleRef, string assetName)
    {
        LoadedBundleRef = loadedBundleRef;
        AssetName = assetName;
    }

    /// <summary>Empty for the default source.</summary>
    public string SourceName { get; private init; } = "";

    public string BundleName { get; private set; } = "";

    public string AssetName { get; }

    /// <summary>Whether a variant in the player's language goes first.</summary>
    public bool IsLocalizeCheck { get; private init; }

    /// <summary>Whether <see cref="BundleName"/> has become that of such a variant.</summary>
    public bool IsLocalized { get; private set; }

    /// <summary>The version to load; the manifest's one unless somebody has chosen another.</summary>
    public Hash128? BundleHash { get; private set; }

    /// <summary>The length that a downloaded file must have; 0 for any.</summary>
    public long Size { get; private set; }

    /// <summary>The CRC-32 that a downloaded file must have; 0 for any.</summary>
    public uint CheckSum { get; private set; }

    /// <summary>Set when the order is for a manifest instead of a bundle.</summary>
    public BundleManifestType? ManifestType { get; private init; }

    public LoadedBundleRef? LoadedBundleRef { get; }

    public bool SkipDependencies { get; set; }

    /// <summary>Hears of this order's failure in place of the service's own handler.</summary>
    public IAssetBundleErrorHandler? CustomErrorHandler { get; set; }

    public bool IsManifest => ManifestType is not null;

    public static BundleDownloadParameters Manifest(string bundleName, string? bundleSourceName, BundleManifestType manifestType, Hash128? hash) => new(bundleName, "")
    {
        SourceName = bundleSourceName ?? "",
        IsLocalizeCheck = false,
        ManifestType = manifestType,
        BundleHash = hash,
    };

    /// <summary>The same order for another bundle, in that one's own version.</summary>
    public BundleDownloadParameters Copy(string newBundleName)
    {
        var copy = (BundleDownloadParameters)MemberwiseClone();
        copy.BundleName = newBundleName;
        copy.IsLocalized = false;
        copy._SetHash(null);
        return copy;
    }

    public string GetBundleSourceNameOrRoot(string rootSourceName) =>
        SourceName.Length == 0 || SourceName.Equals("default", StringComparison.OrdinalIgnoreCase) ? rootSourceName : SourceName;

    internal void _Localize(string localizedBundleName)
    {
        IsLocalized = true;
        BundleName = localizedBundleName;
    }

    internal void _SetHash(Hash128? hash, long size = 0, uint checkSum = 0)
    {
        BundleHash = hash;
        Size = size;
        CheckSum = checkSum;
    }
}
