/*
 * Loads one asset, or all of a type, in two stages: it waits for the bundle, then for the asset
 * load begun from it. Update drives both and must be called repeatedly, with the bundle once there
 * is one or with the reason why it will not come.
 */
using Engine;

namespace Brannock.AssetBundles._Internal;

public sealed class AssetLoadRequest(string assetBundleName, string assetName, Type assetType) : AssetLoadRequestBase(assetBundleName, assetName, assetType)
{
    private AssetLoad? assetBundleRequest;

    /// <summary>For a bundle that is loaded already.</summary>
    public AssetLoadRequest(AssetLoad assetBundleRequest, string assetBundleName, string assetName, Type assetType)
        : this(assetBundleName, assetName, assetType)
    {
        this.assetBundleRequest = assetBundleRequest;
    }

    public override void Update(LoadedAssetBundle? loadedBundle, string errorString)
    {
        if (IsDone)
            return;
        if (assetBundleRequest is not null)
        {
            if (assetBundleRequest.IsDone)
                Finish(assetBundleRequest);
        }
        else if (loadedBundle is not null)
        {
            // The load is only begun here; its result is looked at in a later Update.
            assetBundleRequest = Begin(loadedBundle, AssetName, AssetType);
            IsWaitingForBundleLoad = false;
        }
        else if (errorString.Length > 0)
        {
            SetError($"{AssetBundleName}: {errorString}");
        }
    }

    internal static AssetLoad? Begin(LoadedAssetBundle bundle, string assetName, Type assetType) =>
        assetName == BundleDownloadParameters.ALL_ASSETS ? bundle.LoadAllAssetsAsync(assetType) : bundle.LoadAssetAsync(assetName, assetType);

    private void Finish(AssetLoad load)
    {
        if (AssetName == BundleDownloadParameters.ALL_ASSETS)
            SetAssets(load.Assets);
        else
            SetAsset(load.Asset);
        // The assets are set already, so the request is done either way; the error marks it as
        // failed before the subscribers hear of it.
        if (load.Asset is null)
            SetError($"アセットを見つけられません：: {AssetName}");
        OnLoadComplete();
    }
}
