/*
 * Reads the profile shown for a player: name, title, level, guild, ranking, plate and playmat,
 * follow status and match totals. The name and title arrive as TextParameter, one text per
 * language, while the guild name and comment are plain strings. Ranking and total_battle_results
 * are passed on to records of their own.
 */
using Brannock.Serialization;

namespace Requests;

/// <summary>What a battle shows of a player.</summary>
public sealed class PlayerProfileData : IReceivedRecord
{
    public TextParameter? UserName;
    public TextParameter? Title;
    public string? GuildName;
    public int Level;
    public RankDetailData? Ranking;
    public int PlateId;
    public int PlaymatId;
    /// <summary>
    /// Filled from profile_comment; the field's own spelling does not affect the JSON.
    /// </summary>
    public string? ProfileCommenct;
    public TotalBattleResult? TotalBattleResults;
    public FollowStatus FollowStatus;

    /// <summary>
    /// Takes at most one property per call, and returns false when no link in the chain accepts it.
    /// </summary>
    public bool Deserialize(IJsonReader reader) =>
        reader.ReadObject("user_name", ref UserName)
        || reader.ReadObject("title", ref Title)
        || reader.Read("guild_name", out GuildName)
        || reader.Read("level", out Level)
        || reader.ReadObject("ranking", ref Ranking)
        || reader.Read("plate_id", out PlateId)
        || reader.Read("playmat_id", out PlaymatId)
        || reader.Read("profile_comment", out ProfileCommenct)
        || reader.ReadObject("total_battle_results", ref TotalBattleResults)
        || reader.Read("follow_status", out FollowStatus, false);

    public sealed class TotalBattleResult : IReceivedRecord
    {
        public int RankMatchWinCount;
        public int RankMatchLossCount;
        public int RankMatchDrawCount;
        /// <summary>
        /// Nullable like RankDetailData.RatingPoint, so a player who never had a rating can be told
        /// from one at 0.
        /// </summary>
        public int? BestRatingPoint;
        public int BestGrade;
        public int BestGradeLevel;

        public bool Deserialize(IJsonReader reader) =>
            reader.Read("rank_match_win_count", out RankMatchWinCount)
            || reader.Read("rank_match_loss_count", out RankMatchLossCount)
            || reader.Read("rank_match_draw_count", out RankMatchDrawCount)
            || reader.Read("best_rating_point", out BestRatingPoint)
            || reader.Read("best_grade", out BestGrade)
            || reader.Read("best_grade_level", out BestGradeLevel);
    }
}
