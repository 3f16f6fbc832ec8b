using Engine;

namespace Brannock.AssetBundles;

/// <summary>Several bundles on their way; a task can wait until all have ended loading.</summary>
public sealed class BundleWaitRequest(IReadOnlyList<AssetBundleLoaderBase> bundleLoaders) : IWait
{
    public bool IsDone => bundleLoaders.All(loader => loader.IsDone);

    /// <summary>True as soon as one has failed.</summary>
    public bool IsError => bundleLoaders.Any(loader => loader.IsError);

    public bool KeepWaiting => !IsDone;
}
