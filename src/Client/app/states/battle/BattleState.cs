using Brannock.StateManagement;
using Game.Const;
using Game.Events;
using Game.Instruction;

namespace Game.States;

/// <summary>The battle is being fought, or its result is shown.</summary>
public sealed class BattleState : GameStateBase
{
    /// <summary>Every way out of a battle comes by here, so whatever belongs to it and outlives its scene ends here.</summary>
    public override void OnExit()
    {
        InstructionManager.Instance?.LeaveBattle();
        Game.Instance?.UnloadBattleResources();
    }

    public override void OnEvent(StateEventData eventData) => nextStateTransition = eventData switch
    {
        RequestStateChange request => new StateTransition(request.StateName, request.StateData),
        ReconnectGameStartEventData start => BehindTrigger(StateConst.BATTLE_PREPARE_STATE, BattlePrepareStateData.Of(start)),
        GameStartEventData start => new StateTransition(StateConst.BATTLE_PREPARE_STATE, BattlePrepareStateData.Of(start)),
        RedirectEventData { RedirectStateEventData: { } replayed } => new StateTransition(RedirectStateData.StateName, new RedirectStateData(replayed)),
        RedirectEventData { CustomRedirectCallback: { } callback } => new StateTransition(RedirectStateData.StateName, new RedirectStateData(callback)),
        _ => nextStateTransition,
    };

    protected override void OnCreated() => GameLog.Output("## Battle State ##");
}
