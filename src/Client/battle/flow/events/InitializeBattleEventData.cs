/*
 * Carries the first phase's name under INITIALIZE_BATTLE; PhaseStateBase.OnEvent has no case for
 * it.
 */
using Brannock.StateManagement;

namespace Game.Events;

/// <summary>The battle begins.</summary>
public sealed class InitializeBattleEventData(string startPhase) : StateEventData(GameEvents.INITIALIZE_BATTLE)
{
    public string StartPhase { get; set; } = startPhase;
}
