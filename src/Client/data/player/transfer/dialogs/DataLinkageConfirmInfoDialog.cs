using Brannock.ScreenManagement;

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
        if (!ClientIdHelper.HasClientId)
        {
            Link(key);
            return;
        }

        var data = new ScreenData();
        data.SetValue("linkage_data", key);
        Open("DataLinkageConfirmOverwriteDialog", data);
    }
}
