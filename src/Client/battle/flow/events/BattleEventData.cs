using Brannock.StateManagement;
using Requests;

namespace Game.Events;

/// <summary>A step that the battle has to play, and then to answer with <see cref="SendActionCode"/>.</summary>
public sealed class BattleEventData(GameBattleEvent battleEventCode, int actionUserId, ReceiveBaseData msg, ActionCode sendActionCode)
    : StateEventData(GameEvents.BATTLE_EVENT)
{
    public GameBattleEvent BattleEventCode => battleEventCode;

    public int ActionUserId => actionUserId;

    public ActionCode SendActionCode => sendActionCode;

    public ReceiveBaseData GetRawMessage() => msg;

    /// <summary>The message as the record of the step; nothing if it is another.</summary>
    public T? GetData<T>()
        where T : ReceiveBaseData
        => msg as T;
}
