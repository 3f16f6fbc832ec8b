/*
 * PhaseStateBase hands it to the current step's Wait, and builds one under its own name for
 * answers passed on.
 */
using Brannock.StateManagement;

namespace Game.Events;

/// <summary>Another player acts.</summary>
public sealed class BattleStepWaitEventData(string nextPhase, int actionUserId) : StateEventData(GameEvents.WAIT)
{
    public string NextPhase { get; set; } = nextPhase;

    public int ActionUserId { get; set; } = actionUserId;
}
