/// <summary>The rankings, by the numbers that the server knows them by.</summary>
public enum RankingId
{
    None = 0,
    Season = 1,

    /// <summary>The month's battle points.</summary>
    Individual = 2,
    Guild = 3,

    /// <summary>This and the next three: the week's battle points within a grade.</summary>
    Diamond = 4,
    Platinum = 5,
    Gold = 6,
    Silver = 7,
    Daily = 8,
    Rookie = 9,
    ManiacWinCount = 10,
    ManiacLight = 11,
    ManiacDark = 12,
    ManiacFire = 13,
    ManiacWater = 14,
    ManiacBreakCount = 15,
    ManiacConflictCount = 16,
    ManiacWinningStreak = 17,
    ManiacSpellCount = 18,
    InGuild = 19,
}
