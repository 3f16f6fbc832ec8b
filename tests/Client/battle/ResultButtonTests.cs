/*
 * Checks which buttons BattleResultDisplay.ButtonsFor offers after a win, a loss and a draw, by
 * comparing the text of the returned value.
 */
using Game.Battle;
using Requests;
using Xunit;

namespace Client.Tests;

public sealed class ResultButtonTests
{
    [Theory]
    [InlineData(BattleType.Story, "Next", "Home, Retry")]
    [InlineData(BattleType.Practice, "Home, Next", "Home, Retry")]
    [InlineData(BattleType.Checkrunar, "Home, Next", "Home, Retry")]
    [InlineData(BattleType.Free, "Home, Retry", "Home, Retry")]
    [InlineData(BattleType.VersusPrivate, "Home, Follow", "Home, Follow")]
    [InlineData(BattleType.VersusRate, "Home, Retry, Follow", "Home, Retry, Follow")]
    public void The_ways_on_fit_the_kind_of_battle_and_its_outcome(BattleType type, string afterWin, string afterLoss)
    {
        // The order must match the expected list below. A draw gives "Home, Retry" for each type
        // here, even where a win offers Follow.
        BattleResultType[] outcomes = [BattleResultType.Win, BattleResultType.Lose, BattleResultType.Draw];
        Assert.Equal([afterWin, afterLoss, "Home, Retry"], outcomes.Select(outcome => $"{BattleResultDisplay.ButtonsFor(type, outcome)}"));
    }
}
