/*
 * Reads a player's rank, points and ranking places from JSON, with win and loss progress in nested
 * records. Deserialize joins its reads with ||, so it stops at the first that returns true and one
 * call takes at most one property.
 */
using Brannock.Serialization;

namespace Requests;

/// <summary>Where a player stands in the rankings.</summary>
public sealed class RankDetailData : IReceivedRecord
{
    public RankGradeData? Rank;
    /// <summary>
    /// Win and Loss share one record type; only the property name tells them apart.
    /// </summary>
    public RankWinLoseData? Win;
    public RankWinLoseData? Loss;
    public int BattlePoint;
    /// <summary>
    /// Nullable, so that no rating stays distinct from a rating of 0.
    /// </summary>
    public int? RatingPoint;
    public int BpRanking;
    public int RpRanking;

    public bool Deserialize(IJsonReader reader) =>
        reader.ReadObject("rank", ref Rank)
        || reader.ReadObject("win", ref Win)
        || reader.ReadObject("loss", ref Loss)
        || reader.Read("battle_point", out BattlePoint)
        || reader.Read("rating_point", out RatingPoint)
        || reader.Read("bp_ranking", out BpRanking)
        || reader.Read("rp_ranking", out RpRanking);

    public sealed class RankWinLoseData : IReceivedRecord
    {
        public int Current;
        public int Before;
        public int Requirement;

        public bool Deserialize(IJsonReader reader) =>
            reader.Read("current", out Current)
            || reader.Read("before", out Before)
            || reader.Read("requirement", out Requirement);
    }
}
