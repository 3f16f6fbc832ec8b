using Brannock.ScreenManagement;
using Game.Const;

/// <summary>A screen on which developers try private rooms.</summary>
public abstract class RoomTestScreen : ScreenBase
{
    /// <summary>Leaves the room, if the player is in one.</summary>
    public void OnClickHome()
    {
        BattleConnectManager.Leave();
        ScreenManager.Main?.ChangeScreen(ScreenConst.HOME, ScreenOption.None);
    }
}
