using Game.Events;

namespace Game.Battle;

/// <summary>The set cards are opened and use their skills; spells then vanish.</summary>
public sealed class ProcessCardOpenPhase : PhaseStateBase
{
    protected override string Heading => "!! 5. Process Card Open Phase !!";

    protected override BattleStepBase? CreateStep(BattleEventData eventData) => eventData.BattleEventCode switch
    {
        GameBattleEvent.InvokeCardOpenStep => new InvokeCardOpenStep(eventData),
        GameBattleEvent.VanishMagicCardStep => new VanishMagicCardStep(eventData),
        _ => CreateSkillStep(eventData),
    };
}
