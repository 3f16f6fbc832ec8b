using Brannock.StateManagement;
using Game.Const;
using Game.Events;

namespace Game.States;

/// <summary>Lies between a broken battle and its new start. It has a scene of its own, so that nothing of the old battle is left.</summary>
public sealed class RedirectState : GameStateBase
{
    public override void OnEvent(StateEventData eventData) => nextStateTransition = eventData switch
    {
        RequestStateChange request => new StateTransition(request.StateName, request.StateData, true),
        GameStartEventData start => new StateTransition(StateConst.BATTLE_PREPARE_STATE, BattlePrepareStateData.Of(start), true),
        _ => nextStateTransition,
    };

    protected override void OnCreated() => GameLog.Output("## RedirectState ##");

    protected override void OnInitializeComplete(StateData? stateData)
    {
        if (stateData is not RedirectStateData redirect)
            return;
        if (redirect.RedirectEventData is { } replayed)
            GameEngine.Instance?.StateManager?.ReceiveEvent(replayed);
        else
            redirect.CustomRedirectCallback?.Invoke();
    }
}
