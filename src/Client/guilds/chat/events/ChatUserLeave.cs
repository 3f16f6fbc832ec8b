/// <summary>
/// A chat event fixed to the Leave kind, announced but not stored.
/// </summary>
public sealed class ChatUserLeave(string openId, int plateId, int level, string name, long timeStamp) : ChatEventBase(ChatEvents.Leave, openId, plateId, level, name, timeStamp);
