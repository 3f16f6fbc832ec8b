using Game.Events;

namespace Game.Battle;

/// <summary>Fallen units leave the field, and the shields that this breaks use their skills.</summary>
public sealed class ProcessDeadPhase : PhaseStateBase
{
    protected override string Heading => "!! 6. Process Dead Phase !!";

    protected override BattleStepBase? CreateStep(BattleEventData eventData) => eventData.BattleEventCode switch
    {
        GameBattleEvent.SendCemeteryStep => new SendCemeteryStep(eventData),
        _ => CreateSkillStep(eventData),
    };
}
