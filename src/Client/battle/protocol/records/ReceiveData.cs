namespace Requests;

/// <summary>A message without a body: the server tells that a player has finished a step.</summary>
public sealed class ReceiveData(ActionCode actionCode) : ReceiveBaseData(actionCode)
{
    public ReceiveData()
        : this(ActionCode.Unknown)
    {
    }

    public ReceiveData(ActionCode actionCode, ServerResult result, ClientStatus clientStatus, int actionUserId, BattleRequestData? battle)
        : this(actionCode)
    {
        Status!.Result = result;
        ClientStatus = clientStatus;
        ActionUserId = actionUserId;
        Battle = battle;
    }
}
