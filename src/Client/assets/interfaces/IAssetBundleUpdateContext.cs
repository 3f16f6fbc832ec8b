namespace Brannock.AssetBundles.Interfaces;

public interface IAssetBundleUpdateContext
{
    IAssetBundleService Service { get; }

    IAssetBundleUpdateCallbackHandler? CallbackHandler { get; }

    /// <summary>Whether bundles in use had to be unloaded, so that what is on the screen has lost its assets.</summary>
    bool NeedsRestart { get; }
}
