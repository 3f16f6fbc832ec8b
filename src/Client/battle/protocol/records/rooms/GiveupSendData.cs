/*
 * Gives up a battle through ActionCode.Givup, adding no fields of its own.
 */
namespace Requests;

public sealed class GiveupSendData(int userId = 0, long roomId = 0) : SendBaseData(ActionCode.Givup, userId, roomId);
