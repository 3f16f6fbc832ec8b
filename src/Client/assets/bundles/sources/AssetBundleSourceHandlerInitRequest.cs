using Brannock.AssetBundles.Interfaces;
using Engine;

namespace Brannock.AssetBundles;

/// <summary>Several sources that are getting their manifests. It fails when one of them does.</summary>
public sealed class AssetBundleSourceHandlerInitRequest(int numInitializingSources) : IWait
{
    private int numInitializingSources = numInitializingSources;

    public bool IsDone => numInitializingSources == 0;

    public bool IsError { get; private set; }

    public bool KeepWaiting => !IsDone;

    public void OnSourceInitialized(IAssetBundleSource source) => Count(source.IsError);

    internal void OnSourceUnknown() => Count(true);

    private void Count(bool isError)
    {
        numInitializingSources--;
        IsError |= isError;
    }
}
