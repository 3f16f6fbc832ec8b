using Brannock.Utility;
using Engine;
using Requests.Http;

/// <summary>Brings an account from another device to this one.</summary>
public static class DataLinkage
{
    /// <summary>Asks whose account a key opens.</summary>
    /// <param name="linkData">The key.</param>
    /// <param name="onCompleteCallback">Gets the key and its account; no account where the server could not be asked.</param>
    /// <param name="faildCallback">Runs when the player has read that the key is wrong.</param>
    public static void ConfirmNewUserInfo(LinkageData linkData, Action<LinkageData, LinkagePlayerInfo?> onCompleteCallback, Action faildCallback)
    {
        new ApiCall(GameUrlBuilder.Client.ComfirmLinkage(), new ConfirmLinkageSendData(linkData.LinkageId, linkData.LinkagePassowrd))
        {
            NeedsSession = false,
            IsMasked = true,
            OnFailure = () => onCompleteCallback(linkData, null),
        }.SendForOptional<ConfirmLinkageReceiveData>(player =>
        {
            if (player is null)
                DecideDialog.ShowDialog(Localization.Get("DataLinkage/DataLinkage01"), Localization.Get("DataLinkage/DataLinkage23"), yesCallback: faildCallback);
            else
                onCompleteCallback(linkData, new LinkagePlayerInfo(player.OpenId, player.PlayerName, player.Language, player.Level));
        });
    }

    /// <summary>Moves the account to this device, in place of its own. The player can touch nothing meanwhile.</summary>
    public static void DoLinkage(LinkageData linkData, Action<bool> onCompleteCallback)
    {
        var device = new DataLinkageSendData(linkData.LinkageId, linkData.LinkagePassowrd, PlatformUtility.GetPlatformId(), SystemUtils.DeviceModel);
        new ApiCall(GameUrlBuilder.Client.Link(), device) { NeedsSession = false, IsMasked = true, OnFailure = () => onCompleteCallback(false) }
            .Send<DataLinkageReceiveData>(account => Keep(account, onCompleteCallback), account => !string.IsNullOrEmpty(account.ClientId));
    }

    /// <summary>The account has left the old device already, so it must not get lost here: the player is asked to make room until it is saved.</summary>
    private static void Keep(DataLinkageReceiveData account, Action<bool> onCompleteCallback)
    {
        try
        {
            ClientIdHelper.SaveClientId(account.ClientId, account.OpenId, true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"[DataLinkage]: {error.Message}");
            DecideDialog.ShowDialog(Localization.Get("Error/save_title"), Localization.Get("Error/save_main"), yesCallback: () => Keep(account, onCompleteCallback));
            return;
        }

        onCompleteCallback(true);
    }
}
