/*
 * Sends just an action code and the user and room ids.
 */
namespace Requests;

public sealed class TurnEndEffectCompleteSendData(ActionCode actionCode, int userId = 0, long roomId = 0) : SendBaseData(actionCode, userId, roomId);
