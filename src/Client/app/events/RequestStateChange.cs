using Brannock.StateManagement;

namespace Game.Events;

/// <summary>Somebody wants the game to go to another state.</summary>
/// <param name="stateName">The state's exact name.</param>
/// <param name="stateData">What the state is to know.</param>
/// <param name="noTransition">Whether it comes without a loading screen; null leaves that to the present state.</param>
public sealed class RequestStateChange(string stateName, StateData? stateData = null, bool? noTransition = null)
    : StateEventData(GameEvents.REQUEST_STATE_CHANGE)
{
    public string StateName => stateName;

    public StateData? StateData => stateData;

    public bool? NoTransition => noTransition;
}
