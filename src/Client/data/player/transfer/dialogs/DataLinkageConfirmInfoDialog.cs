using Brannock.ScreenManagement;
using Game.Const;

/// <summary>On the new device: asks whether this is the account that the player wants.</summary>
public sealed class DataLinkageConfirmInfoDialog : DataLinkageConfirmDialog
{
    public override void OnInitialize(ScreenData screenData)
    {
        base.OnInitialize(screenData);
        var player = screenData.GetValue<LinkagePlayerInfo>("linkage_player_info")!;
        Show(player.OpenId, player.PlayerName, player.Level);
    }

    protected override void Accept(LinkageData key)
    {
        if (ClientIdHelper.HasClientId)
            Open(DialogConst.DATA_LINKAGE_CONFIRM_OVERWRITE_DIALOG, ScreenData.Of(("linkage_data", key)));
        else
            Link(key);
    }
}
