using Brannock.ScreenManagement;
using Engine;

/// <summary>How the game sounds and what it shows. Every change counts at once; the server hears of their part when the dialog closes.</summary>
public sealed class GameSettingsDialog : ScreenBase
{
    [Fill]
    private SceneObject? devMenu;

    [Fill]
    private GameBattleSettings battleSettings;

    public override void CloseScreen()
    {
        battleSettings.Close();
        base.CloseScreen();
    }

    protected override void OnCreated()
    {
        GameLog.Output();
        devMenu?.SetActive(false);
    }
}
