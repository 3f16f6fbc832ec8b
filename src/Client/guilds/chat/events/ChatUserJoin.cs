/// <summary>
/// A chat event fixed to the Join kind; the room announces it without storing it.
/// </summary>
public sealed class ChatUserJoin(string openId, int plateId, int level, string name, long timeStamp) : ChatEventBase(ChatEvents.Join, openId, plateId, level, name, timeStamp);
