/*
 * Orders a remote initialization for each source that the settings name but the service lacks,
 * then polls the requests until all are done. When none is missing, the step finishes at once and
 * Run is not needed.
 */
namespace Brannock.AssetBundles.Update;

/// <summary>Adds the sources that the game has started without.</summary>
public sealed class EnsureAllSourcesInitializedStep(SourceUpdateContext context) : BundleUpdateStepBase(context)
{
    private readonly List<AssetBundleSourceHandlerInitRequest> initRequests = [];

    public override UpdateStepStatus StartStep()
    {
        foreach (var name in Service.Settings.GetSourceNames(false, false))
        {
            if (!Service.Sources.HasSource(name))
                initRequests.Add(Service.Sources.InitializeSources(AssetBundleSourceMode.FromRemote, [name]));
        }

        return initRequests.Count == 0 ? UpdateStepStatus.Finished : UpdateStepStatus.Running;
    }

    public override UpdateStepStatus Run()
    {
        // One failed request ends the update without waiting for the others.
        if (initRequests.Exists(request => request is { IsDone: true, IsError: true }))
            return UpdateStepStatus.Error;
        return initRequests.TrueForAll(request => request.IsDone) ? UpdateStepStatus.Finished : UpdateStepStatus.Running;
    }
}
