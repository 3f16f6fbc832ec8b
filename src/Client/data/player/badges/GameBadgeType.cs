/// <summary>What a badge in the menus can stand for.</summary>
public enum GameBadgeType
{
    Infomation = 0,
    Present = 1,
    Mission = 2,
    Profile = 3,
    Treasure = 4,
    Friend = 5,
    Story = 6,

    /// <summary>Any ranking but the rookies'.</summary>
    Ranking = 7,

    /// <summary>Any of the rankings for maniacs.</summary>
    RankingManiac = 8,

    RankingSeason = 9,
    RankingIndividual = 10,
    RankingDiamond = 11,
    RankingPlatinum = 12,
    RankingGold = 13,
    RankingSilver = 14,
    RankingDaily = 15,
    RankingRookie = 16,
    RankingManiacWinCount = 17,
    RankingManiacLight = 18,
    RankingManiacDark = 19,
    RankingManiacFire = 20,
    RankingManiacWater = 21,
    RankingManiacBreakCount = 22,
    RankingManiacConflictCount = 23,
    RankingManiacWinningStreak = 24,
    RankingManiacSpellCount = 25,

    /// <summary>An invitation, a request, or the player's own admission.</summary>
    GuildOffer = 26,

    GuildChat = 27,

    /// <summary>Anything in or from a guild.</summary>
    Guild = 28,

    /// <summary>Anything from other players but what stands in the profile.</summary>
    Social = 29,

    None = 99,
}
