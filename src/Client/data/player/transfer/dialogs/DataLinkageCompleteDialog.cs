using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

/// <summary>The account has arrived. The only way on is a new start of the game.</summary>
public sealed class DataLinkageCompleteDialog : ScreenBase
{
    [Fill]
    private ButtonBase acceptButton;

    public override void OnInitialize(ScreenData screenData) => acceptButton.SetClickCallback(() =>
    {
        acceptButton.Disable();
        GameEngineRestarter.Restart(EngineRestartType.Default);
    });

    public override void Android_OnEnterBackButton()
    {
    }
}
