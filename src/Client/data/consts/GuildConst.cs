namespace Game.Const;

/// <summary>The limits of a guild.</summary>
public static class GuildConst
{
    public const int GUILD_DESCRIPTION_LENGTH = 40;
    public const int GUILD_MEMBER_MAX = 20;
    public const int GUILD_CHAT_MESSAGE_LENGTH = 200;
}
