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
        if (ApiCommonErrorHandler.Call(response.StatusCode, Retry) || !response.TryDeserializeJson<HttpReceiveData<AssetBundleVerstionReceiveData>>(out var answer))
            onComplete(failure);
        else if (!ApiCommonErrorHandler.Call(answer, Retry))
            onComplete(answer.Payload?.AssetBundle is { } data ? new AssetBundleVersionRequestResult(data.Url, data.Version, false) : failure);
        else if (UIManager.Instance is null)
            onComplete(failure); // The game has to start before it can tell the player.
    }
}
