/*
 * Passes failures of bundle loads to the game's API error handling: custom codes are read as
 * HttpRequestResult, HTTP codes go on as they are. Without an errorHandler both kinds answer
 * false.
 */
using Brannock.AssetBundles.Interfaces;
using Engine;
using Requests.Http;

/// <summary>Has failures of bundles told like those of any other call.</summary>
public sealed class AssetBundleErrorWrapper(ApiErrorHandler? errorHandler) : IAssetBundleErrorHandler
{
    public bool OnErrorCustom(int statusCode, Action? retryCallback)
    {
        // A failed cache write goes first, whatever the status code; it is told even without an
        // errorHandler and offers no retry.
        if (BundleStore.Current.WritingCache is { HasFailed: true })
        {
            ApiCommonErrorHandler.ShowDialog(Localization.Get("Error/save_title"), Localization.Get("Error/save_main"), ApiCommonErrorHandler.ExecuteDefaultAction, null);
            return true;
        }

        if (Enum.IsDefined((HttpRequestResult)statusCode))
            return errorHandler?.Call((HttpRequestResult)statusCode, retryCallback, null, null) ?? false;
        Log.Error($"[AssetBundleErrorWrapper]: 不明なHttpRequestResult：{statusCode}");
        return false;
    }

    public bool OnErrorHttp(int statusCode, Action? retryCallback) => errorHandler?.Call(statusCode, retryCallback) ?? false;
}
