using Brannock.AssetBundles.Update;

namespace Brannock.AssetBundles.Interfaces;

public interface IAssetBundleUpdateStepFactory
{
    /// <summary>What the steps made last share.</summary>
    IAssetBundleUpdateContext? GetContext();

    BundleUpdateStepBase[] CreateSteps(bool isForceUpdate);
}
