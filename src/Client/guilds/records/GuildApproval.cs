/// <summary>Who has to accept a player who asks to join.</summary>
public enum GuildApproval
{
    None = 0,
    Master = 1,
    AboveSubMaster = 2,
}
