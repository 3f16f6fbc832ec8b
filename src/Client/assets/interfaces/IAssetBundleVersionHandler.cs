namespace Brannock.AssetBundles.Interfaces;

/// <summary>Knows where the bundles are and which version of them is the newest.</summary>
public interface IAssetBundleVersionHandler
{
    /// <param name="onComplete">May be called again, when the player has another try after an error.</param>
    void RequestAssetBundleVersion(Action<AssetBundleVersionRequestResult> onComplete);
}
