/*
 * Sends the BattleReady action, with no fields beyond those of SendBaseData.
 */
namespace Requests;

public sealed class BattleReadySendData(int userId = 0, long roomId = 0) : SendBaseData(ActionCode.BattleReady, userId, roomId);
