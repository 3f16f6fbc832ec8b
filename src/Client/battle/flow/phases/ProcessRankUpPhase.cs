/*
 * Turns the rank-up message into the step that plays it; other event codes yield no step, not even
 * a skill step.
 */
using Game.Events;

namespace Game.Battle;

/// <summary>Units rank up.</summary>
public sealed class ProcessRankUpPhase : PhaseStateBase
{
    protected override string Heading => "!! 5. Process Rank up Phase !!";

    protected override BattleStepBase? CreateStep(BattleEventData eventData) => eventData.BattleEventCode switch
    {
        GameBattleEvent.InvokeRankup => new InvokeRankupStep(eventData),
        _ => null,
    };
}
