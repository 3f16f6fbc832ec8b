/*
 * Asks the host about the download and holds the update until the controller's callbacks change
 * the status that Run returns.
 */
namespace Brannock.AssetBundles.Update;

/// <summary>Has the player asked, unless there is nothing to do.</summary>
public sealed class WaitForUserCallbackStep(SourceUpdateContext context) : BundleUpdateStepBase(context)
{
    private UpdateStepStatus status = UpdateStepStatus.Running;

    public override UpdateStepStatus StartStep()
    {
        if (Context.DownloadList.Count == 0 && Context.BundlesToRemove.Count == 0)
        {
            // UpdateNotNeeded ends the update, so no later step could note the version.
            Context.RecordVersion();
            return UpdateStepStatus.UpdateNotNeeded;
        }

        // Without a host there is nobody to ask, and the download goes ahead.
        if (Context.CallbackHandler is not { } host)
            return UpdateStepStatus.Finished;
        host.OnBeforeDownload(new UpdateStatusController(
            Context.DownloadList.TotalSize,
            isWanted => Answer(isWanted ? UpdateStepStatus.Finished : UpdateStepStatus.Aborted),
            () => Answer(UpdateStepStatus.Error)));
        return UpdateStepStatus.Running;
    }

    public override UpdateStepStatus Run() => status;

    private void Answer(UpdateStepStatus answer)
    {
        // Continue followed by Abort stays Finished.
        if (status == UpdateStepStatus.Running)
            status = answer;
    }
}
