using Brannock.ScreenManagement;

/// <summary>On a new device with an account of its own: asks whether the player gives that one up.</summary>
public sealed class DataLinkageConfirmOverwriteDialog : DataLinkageConfirmDialog
{
    public override void OnInitialize(ScreenData screenData)
    {
        base.OnInitialize(screenData);
        Show(ClientIdHelper.OpenId, GameDatabase.Player.Name, GameDatabase.Player.Level);
    }

    protected override void Accept(LinkageData key) => Link(key);
}
