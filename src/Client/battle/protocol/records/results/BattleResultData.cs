/*
 * Collects the outcome of a battle from the server: win or loss with its reason, then sections for
 * experience, level, ranking, friend, mission, rewards and story. Deserialize hands a section to
 * its nested record, which reads its own fields in the same way. The records are for receiving
 * only: serializing one through the interface throws, by the default in IReceivedRecord. The
 * object sections are nullable and start as null, so a reader of the result has to check them
 * before use.
 */
using Brannock.Serialization;
using Game.Items;

namespace Requests;

/// <summary>What a battle has brought a player.</summary>
public sealed class BattleResultData : IReceivedRecord
{
    public BattleResultType Result;
    public BattleReasonType Reason;
    public ExpData? Experience;
    public LevelData? Level;
    public RankingData? Ranking;
    public FriendData? Friend;
    public MissionData? Mission;
    public RewardData[]? Rewards;
    public StoryData? Story;

    /// <summary>
    /// The chain stops at the first read that returns true, so the result is false only if no read
    /// accepted the field. The key friend_request fills Friend, the one section whose key differs
    /// from its field name.
    /// </summary>
    public bool Deserialize(IJsonReader reader) =>
        reader.Read("result", out Result, false)
        || reader.Read("reason", out Reason, false)
        || reader.ReadObject("experience", ref Experience)
        || reader.ReadObject("level", ref Level)
        || reader.ReadObject("ranking", ref Ranking)
        || reader.ReadObject("friend_request", ref Friend)
        || reader.ReadObject("mission", ref Mission)
        || reader.ReadObjectArray("rewards", out Rewards)
        || reader.ReadObject("story", ref Story);

    /// <summary>
    /// Keeps the overall experience figures, with a breakdown by level in Details.
    /// </summary>
    public sealed class ExpData : IReceivedRecord
    {
        public int Current;
        public int Increment;

        /// <summary>By level.</summary>
        public Dictionary<string, DetailData?>? Details;

        public bool Deserialize(IJsonReader reader) =>
            reader.Read("current", out Current)
            || reader.Read("increment", out Increment)
            || reader.ReadDictionary("detail", out Details);
    }

    /// <summary>The experience within one level.</summary>
    public sealed class DetailData : IReceivedRecord
    {
        public int Before;
        public int Current;
        public int Requirement;

        public bool Deserialize(IJsonReader reader) =>
            reader.Read("before", out Before)
            || reader.Read("current", out Current)
            || reader.Read("requirement", out Requirement);
    }

    public sealed class LevelData : IReceivedRecord
    {
        public int Current;
        public int Increment;

        public bool Deserialize(IJsonReader reader) => reader.Read("current", out Current) || reader.Read("increment", out Increment);
    }

    /// <summary>
    /// Groups the season, the rank and two kinds of points. The two point sections share the fields
    /// of PointData, but only the rating points add a maximum.
    /// </summary>
    public sealed class RankingData : IReceivedRecord
    {
        public SeasonData? Season;
        public RankData? Rank;
        public BattlePointData? BattlePoint;
        public RatingPointData? RatingPoint;

        public bool Deserialize(IJsonReader reader) =>
            reader.ReadObject("season", ref Season)
            || reader.ReadObject("rank", ref Rank)
            || reader.ReadObject("battle_point", ref BattlePoint)
            || reader.ReadObject("rating_point", ref RatingPoint);
    }

    public sealed class SeasonData : IReceivedRecord
    {
        public int Id;

        public bool Deserialize(IJsonReader reader) => reader.Read("id", out Id);
    }

    /// <summary>
    /// Holds the grades before and after the battle as separate objects, so a change of rank shows
    /// by comparing them; either may be null.
    /// </summary>
    public sealed class RankData : IReceivedRecord
    {
        public RankGradeData? BeforeRank;
        public RankGradeData? CurrentRank;
        public int Promotion;
        public int ConsecutiveWins;
        public RankDetailData[]? Detail;

        public bool Deserialize(IJsonReader reader) =>
            reader.ReadObject("before_rank", ref BeforeRank)
            || reader.ReadObject("current_rank", ref CurrentRank)
            || reader.Read("promotion", out Promotion)
            || reader.Read("consecutive_wins", out ConsecutiveWins)
            || reader.ReadObjectArray("detail", out Detail);
    }

    /// <summary>
    /// Common base of the battle and rating points, with the value before the battle next to the
    /// current one.
    /// </summary>
    public class PointData : IReceivedRecord
    {
        public int Position;
        public int Current;
        public int Before;
        public int PointBase;
        public int PointExtra;

        /// <summary>
        /// Virtual so that a derived record can read further fields and still be reached through
        /// the interface.
        /// </summary>
        public virtual bool Deserialize(IJsonReader reader) =>
            reader.Read("position", out Position)
            || reader.Read("current", out Current)
            || reader.Read("before", out Before)
            || reader.Read("point_base", out PointBase)
            || reader.Read("point_extra", out PointExtra);
    }

    /// <summary>
    /// Adds no fields and takes its reading from PointData unchanged; the separate type keeps it
    /// apart from rating points.
    /// </summary>
    public sealed class BattlePointData : PointData;

    public sealed class RatingPointData : PointData
    {
        public int Max;

        /// <summary>
        /// Tries its own field first and leaves the rest to the base; without the base call the
        /// five shared fields would stay unread.
        /// </summary>
        public override bool Deserialize(IJsonReader reader) => reader.Read("max", out Max) || base.Deserialize(reader);
    }

    public sealed class FriendData : IReceivedRecord
    {
        public int Button;

        public bool Deserialize(IJsonReader reader) => reader.Read("button", out Button);
    }

    public sealed class MissionData : IReceivedRecord
    {
        public int Achievement;

        public bool Deserialize(IJsonReader reader) => reader.Read("achievement", out Achievement);
    }

    /// <summary>
    /// Fills the item fields inherited from ItemData, so a reward can be used wherever an item is
    /// expected; only the description is its own.
    /// </summary>
    public sealed class RewardData : ItemData, IReceivedRecord
    {
        public string? Description;

        /// <summary>
        /// The keys follow the server's names, not the fields': reward_type goes to Type and amount
        /// to Num.
        /// </summary>
        public bool Deserialize(IJsonReader reader) =>
            reader.Read("reward_type", out Type, false)
            || reader.Read("name", out Name)
            || reader.Read("amount", out Num)
            || reader.Read("master_id", out MasterId)
            || reader.Read("description", out Description);
    }

    /// <summary>
    /// Tells through two separate flags whether the story battle was cleared and whether this was
    /// the first clear.
    /// </summary>
    public sealed class StoryData : IReceivedRecord
    {
        public ClearFlag Clear;
        public FirstClearFlag FirstClear;

        public bool Deserialize(IJsonReader reader) => reader.Read("clear", out Clear, false) || reader.Read("first_clear", out FirstClear, false);
    }
}
