using Brannock.ScreenManagement;
using Game.Const;
using Game.Events;

/// <summary>Asks before the player leaves the story for home.</summary>
public sealed class StoryExitDialog : ScreenBase
{
    public void OnClickOkButton() => GameEngine.Instance?.StateManager?.ReceiveEvent(new RequestStateChange(StateConst.MENU_STATE));
}
