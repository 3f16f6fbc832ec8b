using Brannock.ScreenManagement;
using Brannock.StateManagement;

namespace Game.States;

/// <summary>The program has just been started: the player sees a word of caution before the title.</summary>
public sealed class SplashScreenState : GameStateBase
{
    public override void OnEvent(StateEventData eventData) => HandleRequestStateChange(eventData, out nextStateTransition, true);

    protected override void OnInitializeComplete(StateData? stateData) => ScreenManager.Main?.ChangeScreen("StartScreenCaution", new ScreenData(), ScreenOption.None);
}
