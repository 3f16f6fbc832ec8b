using Brannock.ScreenManagement;
using Brannock.StateManagement;

namespace Game.Events;

/// <summary>Somebody wants the game to go to an address: a state, a screen in it, or both.</summary>
public sealed class RequestStateChangeUrl(ScreenUrl url) : StateEventData(GameEvents.REQUEST_STATE_CHANGE_URL)
{
    public ScreenUrl URL => url;
}
