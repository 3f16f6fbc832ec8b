using Brannock.Network;
using Newtonsoft.Json.Linq;
using Requests.Http;

/// <summary>Lets the player's account move to another device.</summary>
public static class DataLinkageGenerator
{
    /// <summary>Calls back with the key to the account, or with nothing. A failure that the player has tried again calls back once more.</summary>
    public static void GenerateLinkageInfo(Action<LinkageData?> onCompleteCallback) =>
        NetworkManager.HttpPostJson(GameUrlBuilder.Client.LinkagePassword(), new JObject(), response =>
        {
            HttpUtil.ParseReceiveData<GenerateLinkageReceiveData>(response, out var data, () => GenerateLinkageInfo(onCompleteCallback));
            onCompleteCallback(data is null ? null : new LinkageData(data.LinkageId, data.LinkagePassowrd));
        });
}
