/// <summary>The sections of the rankings' top page.</summary>
public enum RankingType
{
    None = 0,
    Season = 1,
    Monthly = 2,
    Weekly = 3,
    Daily = 4,
    Rookie = 5,
    Guild = 6,
}
