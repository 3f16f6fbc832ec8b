/*
 * Lets a caller wait for a package through KeepWaiting, or register callbacks that SetDone runs in
 * the order they were added.
 */
using Engine;

namespace Brannock.Resource;

/// <summary>A package on its way.</summary>
public sealed class PackageLoadRequest(string packageName) : IWait
{
    private readonly List<Action<bool>> callbacks = [];

    public string PackageName { get; } = packageName;

    public bool IsDone { get; private set; }

    public bool KeepWaiting => !IsDone;

    public void OnComplete(Action<bool> onCompleteCallback) => callbacks.Add(onCompleteCallback);

    public void SetDone(bool isSuccess)
    {
        // Set before the callbacks run, so they already see the request as done.
        IsDone = true;
        callbacks.ForEach(callback => callback(isSuccess));
    }
}
