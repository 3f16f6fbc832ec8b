/*
 * Carries out one order for a bundle or a manifest through an HTTP request and wraps the outcome
 * in a LoadedAssetBundle. BundlesInUse calls StartDownload, then Update once a frame until it
 * returns false, then takes the result and disposes of the loader. Failures come either from the
 * request's own flags or from SetError, and both end the load.
 */
using Brannock.AssetBundles.Interfaces;
using Brannock.Network.Http;
using Requests.Http;

namespace Brannock.AssetBundles._Internal;

/// <summary>Brings one bundle into memory, out of the downloaded ones or from its address.</summary>
public sealed class AssetBundleLoader(BundleDownloadParameters downloadSettings, IAssetBundleErrorHandler? errorHandler) : AssetBundleLoaderBase(downloadSettings)
{
    private HttpRequestBase? httpRequest;
    private LoadedAssetBundle? loadedBundle;

    public override float Progress => httpRequest?.Progress ?? (loadedBundle is null ? 0 : 1);

    public override bool IsDownloadStarted => httpRequest is not null;

    /// <summary>
    /// The end of the request alone is not enough: Update must first have turned the response into
    /// a bundle or an error.
    /// </summary>
    public override bool IsDone => loadedBundle is not null || IsError;

    public override bool IsError => ErrorString.Length > 0 || httpRequest is { IsHttpError: true } or { IsNetworkError: true };

    /// <summary>A loader for a bundle that is in memory already. It is never started, and its completion raises no event.</summary>
    public static AssetBundleLoader CreateFinishedRequest(BundleDownloadParameters downloadSettings, LoadedAssetBundle loadedAssetBundle) =>
        new(downloadSettings, null) { loadedBundle = loadedAssetBundle };

    public override void StartDownload(IHttpServer server, string url, AssetBundleSourceMode loadType)
    {
        // A custom manifest is a plain file, so it is fetched without the bundle's hash, length
        // and checksum.
        httpRequest = Settings.ManifestType == BundleManifestType.Custom
            ? server.Get(url, RequestSettings.DefaultGet.NoSession())
            : server.GetAssetBundle(url, Settings.BundleHash, Settings.CheckSum, new RequestSettings(RequestDataType.AssetBundle, false, "", false)
            {
                BundleName = Settings.BundleName,
                BundleLength = Settings.Size,
                OnlyRepairsBundle = loadType == AssetBundleSourceMode.FromCache,
            });
        if (httpRequest is null)
            SetError($"There is no address for '{Settings.BundleName}'");
    }

    public override bool Update()
    {
        if (httpRequest is { IsDone: true } && loadedBundle is null)
        {
            // Subscribers are called before the response is checked, so ErrorString may still be
            // empty when they run.
            TriggerCompleteCallback();
            if (!checkError(httpRequest) && GetLoadedBundle() is null)
                SetError($"AssetBundle '{Settings.BundleName}' not found");
        }

        return !IsDone;
    }

    public override LoadedAssetBundle? GetLoadedBundle()
    {
        if (loadedBundle is not null)
            return loadedBundle;
        // A custom manifest has no engine bundle, so an empty wrapper stands for it. The response
        // is not looked at here; a result is therefore no proof of success, and callers must check
        // IsError too.
        if (Settings.ManifestType == BundleManifestType.Custom)
            loadedBundle = new LoadedAssetBundle(Settings.BundleName, null, true);
        else if (httpRequest?.Response?.GetDownloadedAssetBundle() is { } bundle)
            loadedBundle = new LoadedAssetBundle(Settings.BundleName, bundle, Settings.IsManifest);
        return loadedBundle;
    }

    /// <summary>Reads the manifest out of a bundle that was loaded for it alone, and closes the bundle.</summary>
    public override CustomBundleManifestV2? GetManifest()
    {
        // Custom manifests also give null here, as only the engine's kind lies inside a bundle.
        if (Settings.ManifestType != BundleManifestType.Engine || GetLoadedBundle() is not { } bundle)
            return null;
        var manifest = bundle.LoadAsset<Engine.TextAsset>(AssetBundleManifest.AssetName);
        var result = manifest is null ? null : CustomBundleManifestV2.FromEngineManifest(new AssetBundleManifest(manifest.Text));
        // The text has been parsed by now, so the bundle can go. The loader still holds the closed
        // wrapper, so the manifest can be read only once.
        bundle.UnloadBundle(true);
        return result;
    }

    public override void Abort()
    {
        httpRequest?.Abort();
        // The error makes IsDone true, so the next Update returns false and the loader leaves the
        // list of running loads.
        SetError("The load was aborted.");
    }

    public override void Dispose()
    {
        httpRequest?.Dispose();
        base.Dispose();
    }

    private bool checkError(HttpRequestBase request)
    {
        if (request is { IsNetworkError: false, IsHttpError: false })
            return false;
        // A network error goes first because there may be no response then; the other branch
        // relies on having one for its status code.
        if (request.IsNetworkError)
            errorHandler?.OnErrorCustom((int)HttpRequestResult.HttpError, null);
        else
            errorHandler?.OnErrorHttp(request.Response!.StatusCode, null);
        SetError(request.Response?.ErrorString ?? "The load has failed.");
        return true;
    }
}
