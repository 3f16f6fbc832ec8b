/*
 * Lets a task wait for one source, reading progress, errors and settings straight from it.
 * Callbacks gather in a list until Finish hands them the source; becoming done does not run them
 * by itself.
 */
using Brannock.AssetBundles.Interfaces;
using Engine;

namespace Brannock.AssetBundles;

/// <summary>A source that is getting its manifest.</summary>
public sealed class AssetBundleSourceInitializeRequest(IAssetBundleSource source) : IWait
{
    private readonly List<Action<IAssetBundleSource>> onAssetBundleInitializedCallbacks = [];

    public IAssetBundleSource Source => source;

    public AssetBundleSourceParams SourceParams => source.Parameters;

    public string SourceFolderName => SourceParams.RuntimeName;

    public string ManifestName => SourceParams.RuntimeName;

    public bool IsLocalized => SourceParams.IsLocalized;

    public BundleManifestType ManifestType => SourceParams.ManifestType;

    public AssetBundleSourceType SourceType => SourceParams.SourceMode;

    /// <summary>
    /// Copied once at construction; a later SetHasFileSizeManifest changes this request and not the
    /// source's parameters.
    /// </summary>
    public bool HasSizeManifest { get; private set; } = source.Parameters.HasFileSizeManifest;

    public bool IsDone => source.IsInitialized;

    public bool IsError => source.IsError;

    public string ErrorMessage => source.ErrorMessage;

    public bool KeepWaiting => !IsDone;

    public void AddOnSourceInitializedCallback(Action<IAssetBundleSource> callback) => onAssetBundleInitializedCallbacks.Add(callback);

    public void SetHasFileSizeManifest(bool value) => HasSizeManifest = value;

    /// <summary>
    /// Runs the callbacks in the order they were added and keeps the list, so a second call would
    /// run them again.
    /// </summary>
    public void Finish() => onAssetBundleInitializedCallbacks.ForEach(callback => callback(source));
}
