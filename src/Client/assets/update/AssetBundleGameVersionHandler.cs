/*
 * Posts a request without a session to the game's server and turns the response into a result for
 * onComplete. Judge chooses between success, a dialog when the UI exists, and an immediate failure
 * when it does not. Retry posts the request again with the same onComplete.
 */
using Brannock.AssetBundles;
using Brannock.AssetBundles.Interfaces;
using Brannock.Network;
using Brannock.Network.Http;
using Requests.Http;

/// <summary>Asks the game's server for the version of the bundles.</summary>
public sealed class AssetBundleGameVersionHandler : IAssetBundleVersionHandler
{
    private static readonly AssetBundleVersionRequestResult failure = new("", -1, true);

    public void RequestAssetBundleVersion(Action<AssetBundleVersionRequestResult> onComplete) => NetworkManager.HttpPostJson(
        GameUrlBuilder.Client.AssetBundleVersion(),
        new HttpSendData<object>(0, new object()).ToJson(),
        response => Judge(response, onComplete),
        RequestSettings.DefaultJson.NoSession());

    private void Judge(HttpResponseBase response, Action<AssetBundleVersionRequestResult> onComplete)
    {
        void Retry() => RequestAssetBundleVersion(onComplete);
        void Fail() => onComplete(failure);
        var answer = ApiCall.Read<AssetBundleVerstionReceiveData>(response);
        // Result 0 alone is not enough: an answer without bundle data takes the failure branches.
        if (answer is { Result: 0, Payload.AssetBundle: { } data })
        {
            onComplete(new AssetBundleVersionRequestResult(data.Url, data.Version, false));
        }
        else if (UIManager.Instance is not null)
        {
            // Here onComplete is reached only through Retry or Fail. An answer that could not be
            // read is told as result 0.
            ApiCommonErrorHandler.Tell(answer?.Result ?? 0, answer?.ErrorMessages, Retry, Fail);
        }
        else
        {
            // The game has to start before it can tell the player.
            if (!ApiCommonErrorHandler.Call(response.StatusCode, Retry) && answer is not null)
                ApiCommonErrorHandler.Call(answer, Retry);
            Fail();
        }
    }
}
