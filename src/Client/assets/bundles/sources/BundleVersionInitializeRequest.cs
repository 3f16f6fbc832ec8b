using Engine;

namespace Brannock.AssetBundles;

/// <summary>Becomes done when the version of the bundles is known, or cannot be.</summary>
public sealed class BundleVersionInitializeRequest : IWait
{
    private bool isDone;

    public bool IsDone => isDone || IsError;

    public bool IsError { get; private set; }

    public bool KeepWaiting => !IsDone;

    public void SetDone(bool value) => isDone = value;

    public void SetError(bool value) => IsError = value;
}
