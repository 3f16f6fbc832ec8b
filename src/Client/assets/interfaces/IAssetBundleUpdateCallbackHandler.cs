using Brannock.AssetBundles.Update;

namespace Brannock.AssetBundles.Interfaces;

/// <summary>Whoever runs an update of the bundles for the player.</summary>
public interface IAssetBundleUpdateCallbackHandler
{
    /// <summary>Asks the player; the update waits for the answer.</summary>
    void OnBeforeDownload(UpdateStatusController statusController);

    void OnDownloadStarted(BundleDownloadList downloadList);

    void OnUpdateComplete(GameUpdateResult updateResult);
}
