/// <summary>Where there is something new for the player.</summary>
public sealed class BadgeData
{
    /// <summary>
    /// These are fields rather than properties because GameBadge.FlagOf returns references to them,
    /// which a property would not allow.
    /// </summary>
    public bool Infomation;
    public bool Present;
    public bool Mission;
    public bool Profile;
    public bool Treasure;
    public bool Friend;
    public bool Story;
    public bool RankingSeason;
    public bool RankingIndividual;
    public bool RankingDiamond;
    public bool RankingPlatinum;
    public bool RankingGold;
    public bool RankingSilver;
    public bool RankingDaily;
    public bool RankingRookie;
    public bool RankingManiacWinCount;
    public bool RankingManiacLight;
    public bool RankingManiacDark;
    public bool RankingManiacFire;
    public bool RankingManiacWater;
    public bool RankingManiacBreakCount;
    public bool RankingManiacConflictCount;
    public bool RankingManiacWinningStreak;
    public bool RankingManiacSpellCount;
    /// <summary>
    /// Holds the mark for GuildOffer alone. GameBadge.IsBadge joins it with the unread chat, kept
    /// outside this class, when asked for Guild.
    /// </summary>
    public bool Guild;
}
