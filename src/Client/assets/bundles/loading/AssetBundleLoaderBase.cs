/*
 * Holds what loads of bundles have in common: the order, the error text and an event for their
 * end. Unless overridden, the members describe a load that never starts, ends or yields anything.
 */
using Brannock.AssetBundles.Interfaces;
using Brannock.Network.Http;

namespace Brannock.AssetBundles;

public delegate void BundleLoadCompleteEventHandler();

public abstract class AssetBundleLoaderBase(BundleDownloadParameters settings) : IAssetBundleLoader
{
    public event BundleLoadCompleteEventHandler? OnComplete;

    public string ErrorString { get; private set; } = "";

    public BundleDownloadParameters Settings { get; } = settings;

    public virtual float Progress => 0;

    public virtual bool IsDownloadStarted => false;

    public virtual bool IsDone => false;

    public virtual bool IsError => false;

    public bool KeepWaiting => !IsDone;

    public virtual CustomBundleManifestV2? GetManifest() => null;

    public virtual LoadedAssetBundle? GetLoadedBundle() => null;

    public virtual void StartDownload(IHttpServer server, string url, AssetBundleSourceMode loadType)
    {
    }

    public virtual bool Update() => !IsDone;

    public virtual void Abort()
    {
    }

    public virtual void Dispose() => GC.SuppressFinalize(this);

    /// <summary>Ends the load as failed.</summary>
    public void SetError(string errorString) => ErrorString = errorString;

    public void TriggerCompleteCallback()
    {
        // The list is emptied before the call, so a second trigger, as in BundlesInUse.Finish
        // after the loader's own, does not call the same subscribers again.
        var subscribers = OnComplete;
        OnComplete = null;
        subscribers?.Invoke();
    }
}
