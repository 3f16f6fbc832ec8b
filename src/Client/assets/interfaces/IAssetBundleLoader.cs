using Brannock.Network.Http;
using Brannock.Utility;
using Engine;

namespace Brannock.AssetBundles.Interfaces;

/// <summary>A bundle on its way into memory; a task can wait for it.</summary>
public interface IAssetBundleLoader : ILoadableProgress, IWait, IDisposable
{
    /// <summary>Raised once for each subscriber when the load ends, however it does. A bundle that was loaded before raises nothing.</summary>
    event BundleLoadCompleteEventHandler? OnComplete;

    /// <summary>Empty when nothing is wrong.</summary>
    string ErrorString { get; }

    bool IsDownloadStarted { get; }

    bool IsError { get; }

    BundleDownloadParameters Settings { get; }

    LoadedAssetBundle? GetLoadedBundle();

    CustomBundleManifestV2? GetManifest();

    void StartDownload(IHttpServer server, string url, AssetBundleSourceMode loadType);

    /// <summary>Called once a frame; false when the load has ended.</summary>
    bool Update();
}
