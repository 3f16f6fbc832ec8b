/// <summary>
/// A chat event fixed to the Talk kind, which adds the text.
/// </summary>
public sealed class ChatMessage(string openId, int plateId, int level, string name, string text, long timeStamp)
    : ChatEventBase(ChatEvents.Talk, openId, plateId, level, name, timeStamp)
{
    public string Text => text;
}
