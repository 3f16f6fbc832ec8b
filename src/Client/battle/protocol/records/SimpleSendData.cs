namespace Requests;

/// <summary>A message that says all by its code.</summary>
public sealed class SimpleSendData(ActionCode actionCode, int userId = 0, long roomId = 0) : SendBaseData(actionCode, userId, roomId);
