using Brannock.StateManagement;

namespace Game.Events;

/// <summary>The battle goes on in another phase.</summary>
public sealed class RequestPhaseChangeData(string nextPhase) : StateEventData(GameEvents.REQUEST_PHASE_CHANGE)
{
    public string NextPhase { get; set; } = nextPhase;
}
