/*
 * Picks the step for each message; PhaseStateBase takes the result itself, and begins the step
 * once the battle is unlocked.
 */
using Game.Events;

namespace Game.Battle;

/// <summary>The units act, one after another, and the turn ends.</summary>
public sealed class BattlePhase : PhaseStateBase
{
    protected override string Heading => "!! 7. Battle Phase Start !!";

    protected override string UnknownEventText => "Received unknown event";

    /// <summary>
    /// InvokeRankup, for one, falls through to CreateSkillStep and gives null, so the base logs
    /// UnknownEventText and abandons the current step.
    /// </summary>
    protected override BattleStepBase? CreateStep(BattleEventData eventData) => eventData.BattleEventCode switch
    {
        GameBattleEvent.SelectActionStep => new SelectActionStep(eventData),
        GameBattleEvent.InvokeDialogue => new BattleDialogueStep(eventData),
        GameBattleEvent.TurnEndStep => new TurnEndStep(eventData),
        _ => CreateSkillStep(eventData),
    };
}
