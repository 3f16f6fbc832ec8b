using Requests;

namespace Game.Battle;

/// <summary>A battle message on its way to the battle.</summary>
/// <param name="ClientStatus">Whether this game acts.</param>
/// <param name="ReceiveData">The message.</param>
/// <param name="ActionUserId">Whose step it is.</param>
/// <param name="BattleData">Where the battle stands.</param>
/// <param name="SendActionCode">The code of the answer.</param>
public readonly record struct EventData(
    ClientStatus ClientStatus, ReceiveBaseData ReceiveData, int ActionUserId, BattleRequestData BattleData, ActionCode SendActionCode);
