/*
 * Checks how battles move missions and win treasure boxes, working on the World directly without a
 * server or client. Each test gets a world of its own in a temporary folder, with one registered
 * player and a fake clock. Fight reports a finished battle to world.Deeds, and the tests then read
 * the outcome from the battle itself or from world.Missions. Access to the player goes through
 * With, which runs the work inside the database.
 */
using Microsoft.Extensions.Time.Testing;
using Server.Battle;
using Server.Battle.Rules;
using Server.Economy;
using Server.Home;
using Server.State;
using Xunit;

namespace Server.Tests;

/// <summary>What deeds bring: missions and treasure boxes.</summary>
public sealed class MissionTests : IDisposable
{
    private const int WinABattle = 102;
    private const int FirstWin = 201;
    private const int TenWins = 202;

    private readonly string folder = Directory.CreateTempSubdirectory("missions-").FullName;
    private readonly FakeTimeProvider clock = new();
    private readonly World world;
    private readonly int playerId;

    public MissionTests()
    {
        world = new World(new GameServerOptions { DataFolder = folder, ContentFolder = Path.Combine(AppContext.BaseDirectory, "Content"), Time = clock });
        // Only the id is kept; With looks the player up afresh each time.
        playerId = world.Database.Run(() => world.Players.Register("Mira", "en", out _).Id);
    }

    public void Dispose()
    {
        // The world goes first, since a folder with files still open may not be deletable.
        world.Dispose();
        Directory.Delete(folder, true);
    }

    [Fact]
    public void Every_mission_is_set_within_four_weeks_and_each_day_has_one_lucky_one()
    {
        var days = Enumerable.Range(0, 28).Select(day => MissionBook.On(new DateTime(2026, 6, 1).AddDays(day))).ToList();
        // Compares sorted distinct ids, so a mission that never comes up in 28 days in a row, or
        // one unknown to the book, fails the test.
        Assert.Equal(MissionBook.All.Select(mission => mission.Id).Order(), days.SelectMany(day => day).Select(assignment => assignment.MissionId).Distinct().Order());
        Assert.All(days, day => Assert.Single(day, assignment => assignment.IsLucky));
    }

    [Fact]
    public void A_daily_mission_pays_once_also_after_its_day_and_begins_anew_when_it_is_set_again()
    {
        GoToDayOf(WinABattle);
        Assert.True(Fight(BattleType.Free, BattleResult.Win).IsMissionAchieved);
        // The second win finds both the daily mission and the first win already achieved.
        Assert.False(Fight(BattleType.Free, BattleResult.Win).IsMissionAchieved);

        // The reward is fetched only on the next day, so it must survive the end of the mission's
        // own day. A second fetch brings nothing.
        clock.Advance(TimeSpan.FromDays(1));
        var rewarded = With(world.Missions.Reward);
        Assert.Equal([WinABattle, FirstWin], rewarded.Select(assignment => assignment.MissionId));
        Assert.Empty(With(world.Missions.Reward));
        // The daily mission comes first in the list, and being lucky adds 50 to the 150 crystals.
        Assert.Equal(rewarded[0].IsLucky ? 200 : 150, With(player => player.FreeCrystal));

        GoToDayOf(WinABattle);
        // The daily count is back at 0, while the series has counted both wins, including the one
        // that first brought it into the list.
        Assert.Equal((0, 2), (ProgressOf(WinABattle), ProgressOf(TenWins)));
    }

    [Fact]
    public void The_next_mission_of_a_series_is_listed_once_the_last_is_completed()
    {
        Assert.Null(ProgressOf(TenWins));
        Fight(BattleType.VersusRate, BattleResult.Win);
        Assert.Equal(1, ProgressOf(TenWins));
    }

    [Fact]
    public void Neither_giving_up_nor_solving_a_puzzle_again_moves_a_mission()
    {
        Fight(BattleType.VersusRate, BattleResult.Lose, EndReason.GivenUp);
        Fight(BattleType.Checkrunar, BattleResult.Win);
        // Looks at the raw tallies and not at the listed missions, so progress on an unlisted one
        // would show up as well.
        Assert.Empty(With(player => world.Missions.Of(player).Tallies));
    }

    /// <summary>
    /// One box for a win in Free or VersusRate, none for a lost VersusRate battle, nor for wins in
    /// VersusPrivate or Practice.
    /// </summary>
    [Theory]
    [InlineData(nameof(BattleType.Free), true, 1)]
    [InlineData(nameof(BattleType.VersusRate), true, 1)]
    [InlineData(nameof(BattleType.VersusRate), false, 0)]
    [InlineData(nameof(BattleType.VersusPrivate), true, 0)]
    [InlineData(nameof(BattleType.Practice), true, 0)]
    public void Boxes_are_won_where_a_win_takes_an_effort(string type, bool isWon, int boxes) =>
        Assert.Equal(boxes, Fight(Enum.Parse<BattleType>(type), isWon ? BattleResult.Win : BattleResult.Lose).Rewards.Count(reward => reward.Kind == RewardKind.TreasureBox));

    private T With<T>(Func<Player, T> work) => world.Database.Run(() => work(world.Players.Find(playerId)!));

    /// <summary>
    /// Null means that the mission is not listed at present, which differs from 0, listed but not
    /// begun.
    /// </summary>
    private int? ProgressOf(int missionId) =>
        With(player => world.Missions.Listed(player).Find(assignment => assignment.MissionId == missionId) is { } listed ? world.Missions.Of(player).ProgressOf(listed) : (int?)null);

    /// <summary>
    /// Stays on the current day if the mission is already listed. It ends only for a mission that
    /// does get listed as days pass; one that waits on another deed would loop for ever.
    /// </summary>
    private void GoToDayOf(int missionId)
    {
        while (ProgressOf(missionId) is null)
            clock.Advance(TimeSpan.FromDays(1));
    }

    /// <summary>
    /// Tell writes achievements and rewards into the battle it is given, so the same object is
    /// returned for the tests to read. The match seats the player alone.
    /// </summary>
    private BattleFought Fight(BattleType type, BattleResult result, EndReason reason = EndReason.LeaderBroken) => With(player =>
    {
        var battle = new BattleFought(new Match(1, type, [Seat.Of(0, player)]), result, reason) { MainElement = Festival.On(world.Time.GetServerTime().AddDays(7)).Element };
        world.Deeds.Tell(player, battle);
        return battle;
    });
}
