using Brannock.StateManagement;
using Game.Const;
using Game.Events;

namespace Game.States;

/// <summary>The battle is being fought, or its result is shown.</summary>
public sealed class BattleState : GameStateBase
{
    public override void OnExit() => Game.Instance?.UnloadBattleResources();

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
