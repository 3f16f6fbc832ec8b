using Brannock.StateManagement;

namespace Game.States;

/// <summary>What brings a battle back that has been left: an event that comes again, or a call.</summary>
public sealed class RedirectStateData : StateData
{
    public const string StateName = "RedirectState";

    public RedirectStateData(StateEventData redirectEventData)
    {
        RedirectEventData = redirectEventData;
    }

    public RedirectStateData(Action customRedirectCallback)
    {
        CustomRedirectCallback = customRedirectCallback;
    }

    public StateEventData? RedirectEventData { get; }

    public Action? CustomRedirectCallback { get; }
}
