/// <summary>The classes of guilds, as rankings number them.</summary>
public enum GuildType
{
    None = 0,
    Standard = 1,
    Professional = 2,
}
