using Brannock.ScreenManagement;
using Engine;
using Game.Events;

/// <summary>Leads on by a touch; a new player gets an account on the way.</summary>
public sealed class PlainTitle : ScreenBase
{
    [Fill]
    private string NextState;

    private void GoOn()
    {
        if (NextState == Game.Const.StateConst.LOADING_STATE && !ClientIdHelper.HasClientId)
            GameEngine.Instance!.UserDataManager!.RegisterUser("Nine", Localization.CurrentLanguageCode, _ => Leave());
        else
            Leave();
    }

    private void Leave() => GameEngine.Instance?.StateManager?.ReceiveEvent(new RequestStateChange(NextState, null, NextState == Game.Const.StateConst.LOADING_STATE));
}
