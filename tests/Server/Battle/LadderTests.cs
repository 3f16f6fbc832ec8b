/*
 * Books a string of battle results on one Standing through Ladder.Book, in order, and compares
 * grade, level, points and rating at the end.
 */
using Server.Battle;
using Server.State;
using Xunit;

namespace Server.Tests;

public sealed class LadderTests
{
    /// <summary>W is a win, L a loss and G a battle given up.</summary>
    [Theory]
    [InlineData(1, 3, "WWLWWW", 2, 1, 560, 0)]
    [InlineData(2, 2, "LLLLG", 2, 1, 80, 0)]
    [InlineData(2, 1, "WWWWLLLLLW", 2, 2, 660, 0)]
    [InlineData(4, 3, "WWWWW", 5, 1, 600, 1500)]
    [InlineData(5, 3, "WL", 5, 3, 120, 1499)]
    [InlineData(5, 3, "LLLLWL", 5, 3, 200, 1445)]
    public void Full_gauges_move_the_rank_but_never_down_a_grade(int grade, int level, string results, int newGrade, int newLevel, int points, int rating)
    {
        var standing = new Standing { Grade = grade, GradeLevel = level };
        // The opponent is a fresh Standing each time, so its own rise or fall cannot sway the
        // numbers. A G is booked as a loss with the flag for giving up set.
        foreach (var result in results)
            Ladder.Book(standing, result == 'W' ? BattleResult.Win : BattleResult.Lose, result == 'G', new Standing());
        Assert.Equal((newGrade, newLevel, points, rating), (standing.Grade, standing.GradeLevel, standing.BattlePoint, standing.RatingPoint));
    }
}
