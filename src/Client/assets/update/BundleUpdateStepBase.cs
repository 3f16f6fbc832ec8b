using Brannock.AssetBundles.Interfaces;

namespace Brannock.AssetBundles.Update;

/// <summary>One step of an update. Whatever else than finishing it answers ends the whole update.</summary>
public abstract class BundleUpdateStepBase(SourceUpdateContext context)
{
    public IAssetBundleService Service => Context.Service;

    protected SourceUpdateContext Context { get; } = context;

    /// <summary>Begins the step; while that answers <see cref="UpdateStepStatus.Running"/>, <see cref="Run"/> follows in each frame.</summary>
    public virtual UpdateStepStatus StartStep() => UpdateStepStatus.Running;

    public abstract UpdateStepStatus Run();
}
