using Brannock.AssetBundles.Interfaces;
using Brannock.AssetBundles.Manager;
using Engine;

namespace Brannock.AssetBundles;

/// <summary>Gives the bundle service its frames and runs its tasks.</summary>
public sealed class AssetBundleServiceManager : Component
{
    private IAssetBundleService? service;

    [Fill]
    public AssetBundleSettings Settings { get; set; }

    public AssetBundleSourceType Mode => Settings.Mode;

    /// <summary>Whether the game runs without bundles; no build does.</summary>
    public bool IsSimulateMode => false;

    /// <summary>Makes a service the one of the whole game.</summary>
    public void Setup(IAssetBundleService serviceProvider, string rootSource, IAssetBundleErrorHandler errorHandler, IAssetBundleVersionHandler? versionHandler)
    {
        serviceProvider.Setup(new ServiceSetupArgs(rootSource, Settings, this, errorHandler, versionHandler));
        service = serviceProvider;
        AssetBundles.SetService(serviceProvider);
    }

    public void Shutdown() => service?.Shutdown();

    protected override void OnUpdated() => service?.Update();
}
