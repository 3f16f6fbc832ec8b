using System.Collections;

namespace Brannock.AssetBundles.Update;

/// <summary>Takes the new bundles out of memory, deletes their older versions and notes the new version.</summary>
public sealed class PostDownloadBundlesStep(SourceUpdateContext context) : BundleUpdateStepBase(context)
{
    private IEnumerator? cleaning;

    public override UpdateStepStatus Run()
    {
        cleaning ??= Context.DownloadList.UnloadAndClear();
        if (cleaning.MoveNext())
            return UpdateStepStatus.Running;
        Context.RecordVersion();
        return UpdateStepStatus.Finished;
    }
}
