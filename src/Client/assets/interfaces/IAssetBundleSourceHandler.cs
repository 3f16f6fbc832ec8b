using Engine;

namespace Brannock.AssetBundles.Interfaces;

/// <summary>All sources by name. Wherever a source is named, the empty name means the default source.</summary>
public interface IAssetBundleSourceHandler
{
    event OnSourceInitializedEventHandler? OnSourceInitialized;

    string RootSourceName { get; }

    string DefaultSourceName { get; }

    IReadOnlyList<string> SourceNames { get; }

    int SourceCount { get; }

    ValidationResult LastSourceValidationResult { get; }

    AssetBundleSourceHandlerInitRequest InitializeSources(AssetBundleSourceMode sourceLoadType, IReadOnlyList<string> bundleSourceNames);

    AssetBundleSourceInitializeRequest InitializeSource(AssetBundleSourceParams sourceEntry, AssetBundleSourceMode sourceLoadType);

    /// <summary>Fetches the newest manifests and finds out what has changed.</summary>
    AssetBundleSourceHandlerUpdateRequest UpdateSources(IReadOnlyList<string> sourceNames);

    /// <summary>Forgets a source and chooses another default if need be.</summary>
    bool RemoveSource(string sourceName, bool keepBundlesLoaded);

    /// <summary>Forgets a source, for another one to take its place.</summary>
    bool RemoveSource(string sourceName);

    void RemoveAllSources();

    bool HasSource(string sourceName);

    /// <summary>Whether the source's bundles came with the program.</summary>
    bool IsSourceLocal(string sourceName);

    bool IsSourceInitialized(string sourceName);

    bool BundleExists(string sourceName, string bundleName);

    bool BundleExists(string bundleName);

    /// <summary>How much would have to be downloaded, in bytes.</summary>
    long CalculateTotalSize(IReadOnlyList<BundleDownloadParameters>? downloadParams);

    IReadOnlyList<string> GetAssetBundleNames(string sourceName);

    Hash128? GetAssetBundleHash(string sourceName, string bundleName, bool isManifest);

    IReadOnlyList<string> GetAssetBundleDependencies(string sourceName, string bundleName);

    string GetAssetBundleUrl(string sourceName, string bundleName);

    void SetSourceMode(AssetBundleSourceMode sourceMode);

    AssetBundleSourceMode GetSourceMode(string sourceName);

    CustomBundleManifestV2? GetSourceManifest(string sourceName);

    /// <summary>Checks that the device has every bundle of the sources that the game starts with.</summary>
    void ValidateSources(Action<ValidationResult> onValidationComplete);

    /// <summary>Offers a source as the default; the one of the highest priority is taken.</summary>
    bool SetDefaultSource(AssetBundleSourceParams sourceParams);

    /// <summary>Called once a frame.</summary>
    void Update();

    void Shutdown();
}
