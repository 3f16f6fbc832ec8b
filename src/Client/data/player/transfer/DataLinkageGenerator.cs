using Requests.Http;

/// <summary>Lets the player's account move to another device.</summary>
public static class DataLinkageGenerator
{
    /// <summary>Calls back with the key to the account, or with nothing.</summary>
    public static void GenerateLinkageInfo(Action<LinkageData?> onCompleteCallback) =>
        new ApiCall(GameUrlBuilder.Client.LinkagePassword()) { OnFailure = () => onCompleteCallback(null) }
            .Send<GenerateLinkageReceiveData>(data => onCompleteCallback(new LinkageData(data.LinkageId, data.LinkagePassowrd)));
}
