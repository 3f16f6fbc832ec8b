/*
 * Carries only the action code, user id and room id.
 */
namespace Requests;

public sealed class VanishMagicCardCompleteSendData(ActionCode actionCode, int userId = 0, long roomId = 0) : SendBaseData(actionCode, userId, roomId);
