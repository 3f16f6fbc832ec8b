/*
 * Sends an action code with user and room ids, adding no fields.
 */
namespace Requests;

public sealed class CardSetEffectCompleteSendData(ActionCode actionCode, int userId = 0, long roomId = 0) : SendBaseData(actionCode, userId, roomId);
