using Brannock.ScreenManagement;
using Engine;

/// <summary>Asks before the player leaves the game.</summary>
public sealed class GameExitDialog : ScreenBase
{
    public void OnClickOkButton() => Stage.Current.Quit();
}
