/*
 * Builds the steps in the order in which they need each other's results, all on one shared context
 * that GetContext hands to the runner.
 */
using Brannock.AssetBundles.Interfaces;

namespace Brannock.AssetBundles.Update;

public sealed class DefaultUpdateStepFactory(IAssetBundleService service, IAssetBundleUpdateCallbackHandler? callbackHandler) : IAssetBundleUpdateStepFactory
{
    private SourceUpdateContext? context;

    public IAssetBundleUpdateContext? GetContext() => context;

    public BundleUpdateStepBase[] CreateSteps(bool isForceUpdate)
    {
        // A new context for each run keeps downloads, removals and the restart flag of an earlier
        // run out.
        context = new SourceUpdateContext(service, callbackHandler, isForceUpdate);
        return
        [
            new CheckBundleVersionStep(context),
            new EnsureAllSourcesInitializedStep(context),
            new UpdateAssetBundleSourcesStep(context),
            new WaitForUserCallbackStep(context),
            new DownloadBundlesStep(context),
            new PostDownloadBundlesStep(context),
        ];
    }
}
