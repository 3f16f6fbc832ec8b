/*
 * Sends the GameStart action without a deck; SelectDeckSendData uses the same action with one.
 */
namespace Requests;

public sealed class GameStartSendData(int userId = 0, long roomId = 0) : SendBaseData(ActionCode.GameStart, userId, roomId);
