/// <summary>Something that a player has done in a chat room.</summary>
public abstract class ChatEventBase(ChatEvents eventType, string openId, int plateId, int level, string name, long timeStamp)
{
    public ChatEvents EventType => eventType;

    public string OpenId => openId;

    public int PlateId => plateId;

    public int Level => level;

    public string Name => name;

    /// <summary>Milliseconds since 1970 by the server's clock. The event is known by it everywhere.</summary>
    public long Timestamp => timeStamp;

    public DateTimeOffset Time => DateTimeOffset.FromUnixTimeMilliseconds(timeStamp);

    public DateTimeOffset LocalTime => Time.ToLocalTime();

    public bool IsOwn => GameDatabase.Player.IsSelf(openId);
}
