namespace Game.Const;

/// <summary>The rooms of the chat, and what it keeps.</summary>
public static class ChatConst
{
    public const string GUILD_CHAT_ROOM_ID = "guild_chat";

    /// <summary>Takes the guild's id.</summary>
    public const string GUILD_CHAT_ROOM_NAME = "chat:{0}";

    public const string GUILD_LATEST_TIMESTAMP = "_latest_guild_chat_timestamp";
    public const int MAX_MESSAGE_COUNT = 200;
}
