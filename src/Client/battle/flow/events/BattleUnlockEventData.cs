using Brannock.StateManagement;

namespace Game.Events;

/// <summary>The history of a resumed battle has been told, and the battle goes on.</summary>
public sealed class BattleUnlockEventData(string nextPhase, int actionUserId) : StateEventData(GameEvents.UNLOCK)
{
    public string NextPhase { get; set; } = nextPhase;

    public int ActionUserId { get; set; } = actionUserId;
}
