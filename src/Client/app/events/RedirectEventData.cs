using Brannock.StateManagement;

namespace Game.Events;

/// <summary>The battle is to be left and entered anew: by an event that comes again then, or by a call.</summary>
public sealed class RedirectEventData : StateEventData
{
    public RedirectEventData(StateEventData? redirectStateEventData)
        : base(GameEvents.REDIRECT)
    {
        RedirectStateEventData = redirectStateEventData;
    }

    public RedirectEventData(Action? customRedirectCallback)
        : base(GameEvents.REDIRECT)
    {
        CustomRedirectCallback = customRedirectCallback;
    }

    public StateEventData? RedirectStateEventData { get; }

    public Action? CustomRedirectCallback { get; }
}
