/// <summary>
/// Numbers the guild ranks as the JSON carries them, with Standard as the default.
/// </summary>
public enum GuildRank
{
    Standard = 0,
    Professional = 1,
}
