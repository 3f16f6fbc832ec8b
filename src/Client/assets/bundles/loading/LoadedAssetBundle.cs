using Engine;

namespace Brannock.AssetBundles;

/// <summary>A bundle in memory. Names of assets are exact.</summary>
/// <param name="bundleName">The full name.</param>
/// <param name="assetBundle">Null for a manifest that is no bundle.</param>
/// <param name="isManifest">Whether the bundle is there for the manifest in it.</param>
public sealed class LoadedAssetBundle(string bundleName, Bundle? assetBundle, bool isManifest)
{
    private Bundle? assetBundle = assetBundle;
    private LoadedBundleRef? bundleRef;

    public string BundleName { get; } = bundleName;

    public bool IsManifest { get; } = isManifest;

    public bool IsValid => assetBundle is not null;

    public object? LoadAsset(string assetName, Type assetType) => assetBundle?.Load(assetName, assetType);

    public T? LoadAsset<T>(string assetName)
        where T : class
        => assetBundle?.Load<T>(assetName);

    public AssetLoad? LoadAssetAsync(string assetName, Type assetType) => assetBundle?.LoadAsync(assetName, assetType);

    public AssetLoad? LoadAssetAsync<T>(string assetName)
        where T : class
        => LoadAssetAsync(assetName, typeof(T));

    public AssetLoad? LoadAssetWithSubAssetsAsync<T>(string assetName)
        where T : class
        => assetBundle?.LoadWithPartsAsync(assetName, typeof(T));

    public AssetLoad? LoadAllAssetsAsync(Type type) => assetBundle?.LoadAllAsync(type);

    public IReadOnlyList<string> GetAssetNames() => assetBundle?.AssetNames ?? [];

    public bool HasAsset(string assetName) => assetBundle?.Contains(assetName) ?? false;

    public LoadedBundleRef GetLoadedBundleRef() => bundleRef ??= new LoadedBundleRef(this);

    /// <param name="unloadLoadedObjects">Whether the assets end too, wherever they are in use.</param>
    public void UnloadBundle(bool unloadLoadedObjects)
    {
        assetBundle?.Unload(unloadLoadedObjects);
        assetBundle = null;
    }
}
