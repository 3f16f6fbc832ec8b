/// <summary>A player's office in their guild.</summary>
public enum GuildRole
{
    None = 0,
    Master = 1,
    SubMaster = 2,
}
