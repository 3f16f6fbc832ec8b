using Brannock.AssetBundles.Interfaces;

namespace Brannock.Transitions;

/// <summary>Tells the engine when the transition manager is ready.</summary>
public sealed class TransitionManagerInitialzieRequest : IGameEngineInitRequest
{
    private IAssetLoadRequest? assetLoader;
    private bool isDone;

    public bool IsDone => isDone || IsError;

    /// <summary>Whether what it loads has failed; never, where it loads nothing.</summary>
    public bool IsError => assetLoader is { IsError: true };

    public void _SetDone(bool value) => isDone = value;

    public void _SetBundleLoader(IAssetLoadRequest? loader) => assetLoader = loader;
}
