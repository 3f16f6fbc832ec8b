/*
 * Works through its phases over many frames: unload bundles if a loaded one is to be replaced,
 * remove obsolete ones, then order the downloads and wait. downloadList stays null until the first
 * two are done. After a download error, the step waits for the downloads already begun before it
 * reports the failure.
 */
using Brannock.Utility;

namespace Brannock.AssetBundles.Update;

/// <summary>Deletes what has gone and downloads what is new.</summary>
public sealed class DownloadBundlesStep(SourceUpdateContext context) : BundleUpdateStepBase(context)
{
    private bool? isLoadedBundleInDownloadList;
    /// <summary>
    /// Kept across frames, so removal goes on where it stopped.
    /// </summary>
    private int removed;
    private BundleDownloadList? downloadList;
    private bool didClearAfterError;

    public override UpdateStepStatus Run()
    {
        if (downloadList is null)
        {
            if (!UnloadOldBundles() || !RemoveBundles())
                return UpdateStepStatus.Running;
            downloadList = Context.DownloadList;
            if (!downloadList.Download())
            {
                // Only removals were needed. The version is noted here because this answer ends
                // the update before the last step.
                Context.RecordVersion();
                return UpdateStepStatus.UpdateNotNeeded;
            }

            Context.CallbackHandler?.OnDownloadStarted(downloadList);
        }

        // Once didClearAfterError is set, the step stays on the error path.
        if (!didClearAfterError && !downloadList.IsDownloadError)
            return downloadList.IsDownloading ? UpdateStepStatus.Running : UpdateStepStatus.Finished;
        if (!didClearAfterError)
        {
            Service.ClearDownloadQueue();
            downloadList.Clear();
            didClearAfterError = true;
        }

        if (downloadList.IsDownloading)
            return UpdateStepStatus.Running;
        downloadList.TriggerError(Service.ErrorHandler);
        return UpdateStepStatus.Error;
    }

    /// <summary>A bundle in memory would hide its new version, so everything goes when one is to be replaced.</summary>
    private bool UnloadOldBundles()
    {
        isLoadedBundleInDownloadList ??= Context.DownloadList.Exists(entry => Service.IsBundleLoaded(entry.BundleDownload.BundleName));
        if (isLoadedBundleInDownloadList == false)
            return true;
        // True means call again in the next frame; after false, the flag below keeps later frames
        // from unloading again.
        if (AssetBundles.UnloadAllBundles(false, false, true))
            return false;
        isLoadedBundleInDownloadList = false;
        Context.SetNeedsRestart(true);
        return true;
    }

    private bool RemoveBundles()
    {
        while (removed < Context.BundlesToRemove.Count)
        {
            // At least one bundle goes in each call, even when the frame's time is already up.
            Service.RemoveBundle(Context.BundlesToRemove[removed++], false);
            if (GameTimeUtils.IsAboveFrameTimeBudget())
                return false;
        }

        return true;
    }
}
