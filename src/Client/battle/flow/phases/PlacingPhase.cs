using Game.Events;

namespace Game.Battle;

/// <summary>Both players summon, revive and set a card, and see what has come of it.</summary>
public sealed class PlacingPhase : PhaseStateBase
{
    protected override string Heading => "!! 3. Placing Phase Start !!";

    protected override BattleStepBase? CreateStep(BattleEventData eventData) => eventData.BattleEventCode switch
    {
        GameBattleEvent.TargetPlacingStep => new TargetPlacingStep(eventData),
        GameBattleEvent.InvokePlacingStep => new InvokePlacingStep(eventData),
        _ => null,
    };
}
