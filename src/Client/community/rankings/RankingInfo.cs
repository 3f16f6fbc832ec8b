/*
 * Answers questions about a ranking from one table and a few rules, without any state that
 * changes. Names and rules are stored as localization terms and looked up on each call through
 * TextOf. IsManiac tests a range of enum values, so a maniac ranking has to be numbered from
 * ManiacWinCount to ManiacSpellCount to count as one. NumberText with a least of 1 shows 1 as "1"
 * and 0 as UNKNOWN_VALUE.
 */
using Engine;

/// <summary>What each ranking is called, which badge announces it and which rules it has.</summary>
public static class RankingInfo
{
    /// <summary>Stands for a place or a number that there is not.</summary>
    public const string UNKNOWN_VALUE = "---";

    /// <summary>
    /// A new RankingId needs a row here, or it has no name, badge or rules. Rules may be shared, as
    /// the four league rankings do with RankingRewardInfo3, and null means that there are none.
    /// </summary>
    private static readonly Dictionary<RankingId, (string Name, GameBadgeType Badge, string? Rules)> rankings = new()
    {
        [RankingId.Season] = ("Ranking/Ranking25", GameBadgeType.RankingSeason, "Ranking/RankingRewardInfo1"),
        [RankingId.Individual] = ("Ranking/Ranking48", GameBadgeType.RankingIndividual, "Ranking/RankingRewardInfo2"),
        [RankingId.Guild] = ("Ranking/RankingGuildTotal", GameBadgeType.None, "Ranking/RankingRewardInfo2"),
        [RankingId.Diamond] = ("Ranking/Ranking49", GameBadgeType.RankingDiamond, "Ranking/RankingRewardInfo3"),
        [RankingId.Platinum] = ("Ranking/Ranking50", GameBadgeType.RankingPlatinum, "Ranking/RankingRewardInfo3"),
        [RankingId.Gold] = ("Ranking/Ranking51", GameBadgeType.RankingGold, "Ranking/RankingRewardInfo3"),
        [RankingId.Silver] = ("Ranking/Ranking52", GameBadgeType.RankingSilver, "Ranking/RankingRewardInfo3"),
        [RankingId.Daily] = ("Ranking/Ranking28", GameBadgeType.RankingDaily, "Ranking/RankingRewardInfo4"),
        [RankingId.Rookie] = ("Ranking/Ranking29", GameBadgeType.RankingRookie, "Ranking/RankingRewardInfo5"),
        [RankingId.ManiacWinCount] = ("Ranking/Ranking32", GameBadgeType.RankingManiacWinCount, "Ranking/RankingRewardInfo6"),
        [RankingId.ManiacLight] = ("Ranking/Ranking33", GameBadgeType.RankingManiacLight, "Ranking/RankingRewardInfo11"),
        [RankingId.ManiacDark] = ("Ranking/Ranking34", GameBadgeType.RankingManiacDark, "Ranking/RankingRewardInfo12"),
        [RankingId.ManiacFire] = ("Ranking/Ranking35", GameBadgeType.RankingManiacFire, "Ranking/RankingRewardInfo13"),
        [RankingId.ManiacWater] = ("Ranking/Ranking36", GameBadgeType.RankingManiacWater, "Ranking/RankingRewardInfo14"),
        [RankingId.ManiacBreakCount] = ("Ranking/Ranking37", GameBadgeType.RankingManiacBreakCount, "Ranking/RankingRewardInfo9"),
        [RankingId.ManiacConflictCount] = ("Ranking/Ranking38", GameBadgeType.RankingManiacConflictCount, "Ranking/RankingRewardInfo8"),
        [RankingId.ManiacWinningStreak] = ("Ranking/Ranking40", GameBadgeType.RankingManiacWinningStreak, "Ranking/RankingRewardInfo7"),
        [RankingId.ManiacSpellCount] = ("Ranking/Ranking39", GameBadgeType.RankingManiacSpellCount, "Ranking/RankingRewardInfo10"),
        [RankingId.InGuild] = ("Ranking/RankingInGuild", GameBadgeType.None, null),
    };

    /// <summary>
    /// For an id outside the table GetValueOrDefault yields a tuple whose texts are null, which
    /// TextOf turns into an empty string.
    /// </summary>
    public static string RankingTypeName(RankingId rankingId) => TextOf(rankings.GetValueOrDefault(rankingId).Name);

    /// <summary>
    /// Empty both for an id outside the table and for InGuild, whose row has no rules.
    /// </summary>
    public static string RulesText(RankingId rankingId) => TextOf(rankings.GetValueOrDefault(rankingId).Rules);

    /// <summary>
    /// Names None for an unknown id itself, where the default tuple would give whichever badge has
    /// the value 0.
    /// </summary>
    public static GameBadgeType BadgeOf(RankingId rankingId) => rankings.TryGetValue(rankingId, out var ranking) ? ranking.Badge : GameBadgeType.None;

    /// <summary>
    /// Titles the sections of the top page, not single rankings, though some terms are the same as
    /// in the table. None and undefined values give an empty string.
    /// </summary>
    public static string TypeText(RankingType type) => TextOf(type switch
    {
        RankingType.Season => "Ranking/Ranking25",
        RankingType.Monthly => "Ranking/Ranking26",
        RankingType.Weekly => "Ranking/Ranking27",
        RankingType.Daily => "Ranking/Ranking28",
        RankingType.Rookie => "Ranking/Ranking29",
        RankingType.Guild => "Ranking/Ranking41",
        _ => null,
    });

    /// <summary>Whether it counts deeds in place of points.</summary>
    public static bool IsManiac(RankingId rankingId) => rankingId is >= RankingId.ManiacWinCount and <= RankingId.ManiacSpellCount;

    /// <summary>A ranking's key in the index and in paths.</summary>
    public static string RankingIdString(RankingId rankingId) => $"{(int)rankingId}";

    /// <summary>A number, or the sign for none where it is below the least one that means something.</summary>
    public static string NumberText(int number, int least) => number >= least ? $"{number}" : UNKNOWN_VALUE;

    /// <summary>
    /// Keeps null away from the localization lookup.
    /// </summary>
    private static string TextOf(string? term) => term is null ? "" : Localization.Get(term);
}
