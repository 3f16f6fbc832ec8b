/*
 * Sends the CheckHeartbeat action, with no fields beyond those of SendBaseData.
 */
namespace Requests;

public sealed class CheckHartbeatSendData(int userId = 0, long roomId = 0) : SendBaseData(ActionCode.CheckHeartbeat, userId, roomId);
