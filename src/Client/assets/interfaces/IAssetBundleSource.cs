using Engine;

namespace Brannock.AssetBundles.Interfaces;

/// <summary>Bundles that are published together, with a manifest of their own.</summary>
public interface IAssetBundleSource
{
    /// <summary>Whether the manifest is there, or has failed to come.</summary>
    bool IsInitialized { get; }

    bool IsError { get; }

    string ErrorMessage { get; }

    /// <summary>Its folder on the host and on the device.</summary>
    string SourceFolder { get; }

    string SourceName { get; }

    string SourceUrl { get; }

    AssetBundleSourceMode SourceMode { get; }

    AssetBundleSourceType SourceType { get; }

    AssetBundleSourceParams Parameters { get; }

    bool ContainsBundle(string bundleName);

    IReadOnlyList<string> GetAllBundleNames();

    IReadOnlyList<string> GetBundleDependencies(string bundleName);

    IReadOnlyList<string> GetAllBundleDependencies(string bundleName);

    long GetTotalBundleSize(IEnumerable<string> bundleNames);

    long GetBundleDownloadSize(string bundleName);

    /// <summary>The bundle's newest version; null before there is a manifest, zero for a bundle that it does not name.</summary>
    Hash128? GetBundleHash(string bundleName, bool isManifest);

    void SetManifest(CustomBundleManifestV2 manifest);

    string GetBundleUrl(string bundleName);
}
