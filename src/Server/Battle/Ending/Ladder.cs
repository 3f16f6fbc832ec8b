using Server.State;

namespace Server.Battle;

/// <summary>
/// How ranked battles move a player. A full gauge of wins raises them one step and a full gauge of losses lowers them one, but never out of their grade.
/// Where no step is left to rise, a win takes a loss back.
/// Battle points only grow; in the highest grade there are rating points too, which are won from the opponent.
/// </summary>
internal static class Ladder
{
    private const int PointsForWin = 100;
    private const int PointsForDraw = 40;
    private const int PointsForLoss = 20;
    private const int PointsPerStreak = 10;
    private const int LongestCountedStreak = 5;

    private const int FirstRating = 1500;
    private const int RatingAtStake = 32;

    /// <summary>A lead of so many rating points stands for odds of ten to one.</summary>
    private const double RatingSpread = 400;

    private enum Promotion
    {
        Unchanged = 0,
        Promotion = 1,
        Demotion = 2,
    }

    /// <param name="opponent">As they stood before the battle.</param>
    public static void Book(Standing standing, BattleResult result, bool hasConceded, Standing opponent)
    {
        standing.BattlePoint += result switch
        {
            BattleResult.Win => PointsForWin + PointsPerStreak * Math.Min(standing.Streak, LongestCountedStreak),
            BattleResult.Draw => PointsForDraw,
            BattleResult.Lose => hasConceded ? 0 : PointsForLoss,
        };
        standing.Streak = result == BattleResult.Win ? standing.Streak + 1 : 0;
        if (standing.Grade == Standing.HighestGrade)
            standing.RatingPoint = RatingOf(standing) + RatingGain(standing, result, opponent);

        if (result == BattleResult.Win && standing.WinsToRise == 0)
            standing.Losses = Math.Max(standing.Losses - 1, 0);
        else if (result == BattleResult.Win && ++standing.Wins >= standing.WinsToRise)
            Move(standing, standing.Rank + 1);
        else if (result == BattleResult.Lose && standing.LossesToFall > 0 && ++standing.Losses >= standing.LossesToFall)
            Move(standing, standing.Rank - 1);
    }

    /// <summary>A rank with its gauges, as they have moved from an earlier standing.</summary>
    public static object Describe(Standing before, Standing now) => new
    {
        rank = DescribeRank(now),
        win = new { current = now.Wins, before = before.Wins, requirement = now.WinsToRise },
        loss = new { current = now.Losses, before = before.Losses, requirement = now.LossesToFall },
        battle_point = now.BattlePoint,
        rating_point = now.Grade == Standing.HighestGrade ? RatingOf(now) : (int?)null,
        bp_ranking = now.Position,
        rp_ranking = now.RatingPosition,
    };

    public static object DescribeChange(Standing before, Standing now)
    {
        var promotion = now.Rank > before.Rank ? Promotion.Promotion : now.Rank < before.Rank ? Promotion.Demotion : Promotion.Unchanged;
        var filled = before.Copy();
        filled.Wins += promotion == Promotion.Promotion ? 1 : 0;
        filled.Losses += promotion == Promotion.Demotion ? 1 : 0;
        return new
        {
            rank = new
            {
                before_rank = DescribeRank(before),
                current_rank = DescribeRank(now),
                promotion = (int)promotion,
                consecutive_wins = now.Streak,
                detail = promotion == Promotion.Unchanged ? [Describe(before, now)] : new[] { Describe(before, filled), Describe(now, now) },
            },
            battle_point = new { position = now.Position, current = now.BattlePoint, before = before.BattlePoint },
            rating_point = before.Grade == Standing.HighestGrade ? new { position = now.RatingPosition, current = RatingOf(now), before = RatingOf(before) } : null,
        };
    }

    private static object DescribeRank(Standing standing) => new { grade = standing.Grade, level = standing.GradeLevel };

    private static int RatingOf(Standing standing) => standing.RatingPoint == 0 ? FirstRating : standing.RatingPoint;

    private static int RatingGain(Standing standing, BattleResult result, Standing opponent)
    {
        var expected = 1 / (1 + Math.Pow(10, (RatingOf(opponent) - RatingOf(standing)) / RatingSpread));
        var score = result == BattleResult.Win ? 1 : result == BattleResult.Draw ? 0.5 : 0;
        return (int)Math.Round(RatingAtStake * (score - expected));
    }

    private static void Move(Standing standing, int rank)
    {
        standing.Grade = 1 + rank / Standing.StepsPerGrade;
        standing.GradeLevel = 1 + rank % Standing.StepsPerGrade;
        standing.Wins = 0;
        standing.Losses = 0;
        if (standing.Grade == Standing.HighestGrade)
            standing.RatingPoint = RatingOf(standing);
    }
}
