/*
 * Orders an update of the sources that the service knows and polls it. The resulting removals and
 * downloads go into the shared context, from which the later steps ask the player and do the work.
 */
namespace Brannock.AssetBundles.Update;

/// <summary>Fetches the newest manifests and notes what has changed.</summary>
public sealed class UpdateAssetBundleSourcesStep(SourceUpdateContext context) : BundleUpdateStepBase(context)
{
    private AssetBundleSourceHandlerUpdateRequest? updateRequest;

    public override UpdateStepStatus StartStep()
    {
        updateRequest = Service.Sources.UpdateSources(Service.Sources.SourceNames);
        return UpdateStepStatus.Running;
    }

    public override UpdateStepStatus Run()
    {
        if (updateRequest is not { IsDone: true })
            return UpdateStepStatus.Running;
        // A finished request without a result counts as an error too.
        if (updateRequest is not { IsError: false, UpdateResult: { } result })
            return UpdateStepStatus.Error;
        Context.BundlesToRemove.AddRange(result.RemovedBundles);
        Context.DownloadList.MergeFrom(result.NewBundlesDownloadList);
        return UpdateStepStatus.Finished;
    }
}
