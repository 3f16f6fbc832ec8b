/*
 * Sets the server's date far ahead or far back, then puts it right and checks that login bonuses,
 * missions, rankings, boxes and presents carry on. InitializeAsync prepares a server and one
 * player on a fixed evening. The date changes either by GoToAsync, which restarts the server with
 * a new clock, or by adjusting the clock of a running one. Do works on the world directly, without
 * a call from the player, and AssertNothingLiesAhead searches the whole database for moments later
 * than the server's own time.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Match = Server.Battle.Match;
using Microsoft.Extensions.Time.Testing;
using Server.Battle;
using Server.Battle.Rules;
using Server.Cards;
using Server.Economy;
using Server.Shop;
using Server.State;
using Xunit;

namespace Server.Tests;

/// <summary>After an evening with a wrong date the game goes on, day by day.</summary>
public sealed partial class ClockTests : IAsyncLifetime
{
    private static readonly DateTimeOffset evening = new(2026, 6, 10, 18, 0, 0, TimeSpan.Zero);
    private static readonly DateTimeOffset withoutBattery = new(2001, 1, 1, 0, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// GoToAsync replaces it, so use the field and not a copy taken before a restart.
    /// </summary>
    private FakeTimeProvider clock;
    private TestServer server;
    private TestClient player;

    /// <summary>
    /// Finds dates with a time in stored text, whether T or a space stands between. A date right
    /// after the key End or ExpiresAt is passed over, as those may rightly lie ahead.
    /// </summary>
    [GeneratedRegex("""(?<!"(End|ExpiresAt)":")\d{4}-\d\d-\d\d[T ][\d:.]+""")]
    private static partial Regex StoredMoment { get; }

    public async ValueTask InitializeAsync()
    {
        clock = new FakeTimeProvider(evening);
        server = await TestServer.StartAsync(options => options with { Time = clock, ContentFolder = TestServer.BuiltContent });
        player = await TestClient.PrepareAsync(server, "Mira");
        // Received at once, so that presents found later came during the test.
        await player.CallAsync("present/receive", new { present_ids = (await PresentsAsync()).Select(present => (int)present!["user_present_id"]!) });
        await player.CallAsync("serial_code/input", new { code = "12481632" });
    }

    public ValueTask DisposeAsync() => server.DisposeAsync();

    /// <summary>Everything that stores a moment happens in the wrong year.</summary>
    [Theory]
    [InlineData(5, true)]
    [InlineData(1000, false)]
    public async Task After_a_wrong_year_all_goes_on_from_there(int years, bool restarts)
    {
        // The game does not go back to the true year. With 5 years ahead, the day after the
        // evening is 2026-06-11 on the clock, yet its missions start on 2031-06-11, and each
        // further day on the clock moves the game one day on.
        var year = evening.Year + years;
        var dailyPack = new { card_pack_variation_id = 13, card_pack_ticket_id = 0, purchased_number = 1 };
        await SetAsync(evening.AddYears(years));
        await player.CallAsync("home/prepare");
        await player.CallAsync("home/index");
        await player.CallAsync($"treasure_box/put/1/{Items.VermilionBox}");
        await player.CallAsync("shop/card_pack_purchase", dailyPack);
        await player.CallAsync("serial_code/input", new { code = "09090909" });
        Do((world, mira) =>
        {
            WinRankedBattle(world, mira);
            world.Guilds.Admit(world.Guilds.Recommend(1)[0].Id, mira);
            world.Guilds.Chat.Say(world.Guilds.MembershipOf(mira)!.GuildId, mira, new Phrase("やあ", "Hello"), world.Time.GetServerTime());
            foreach (var resident in world.Residents.All().Take(3))
                world.Community.Follows.Add(mira, resident);
        });

        await SetAsync(evening.AddHours(1));
        // It is still the same evening for the player, whose bonus was given in the wrong year.
        Assert.Null((await player.CallAsync("home/index"))["login_bonus"]);
        Assert.NotEmpty((await player.CallAsync("treasure_box/open/1"))["rewards"]!.AsArray());
        AssertNothingLiesAhead();

        for (var day = 1; day <= 3; day++)
        {
            await SetAsync(evening.AddDays(day));
            Assert.NotNull((await player.CallAsync("home/index"))["login_bonus"]);
            var missions = await player.CallAsync("mission/index");
            Assert.Equal($"{year}-06-{10 + day}T00:00:00+00:00", (string?)missions["daily_missions"]![0]!["start_at"]);
            Assert.All(missions["total_missions"]!.AsArray(), mission => Assert.True((DateTimeOffset)mission!["end_at"]! > evening.AddYears(years)));
            await player.CallAsync("shop/card_pack_purchase", dailyPack);
        }

        var presents = (await PresentsAsync()).Select(present => (string)present!["message"]!).ToList();
        Assert.Contains("For place 1 in the ranking \"Daily\"", presents);
        Assert.Equal(3, presents.Count(message => message == "For your serial code"));
        foreach (var ranking in (int[])[1, 2, 3, 8, 9])
        {
            var term = await player.CallAsync($"ranking/detail/{ranking}");
            // Having no next term shows that the ranking stands at its newest term.
            Assert.Equal((true, null), (term["ranking"]!.AsObject().Count > 5, (string?)term["next_term_id"]));
        }

        Task SetAsync(DateTimeOffset date)
        {
            if (restarts)
                return GoToAsync(date);
            // AdjustTime can set the clock back and leaves timers alone, like a changed system
            // date under a running server.
            clock.AdjustTime(date);
            return Task.CompletedTask;
        }
    }

    /// <summary>In another month or without a battery: the day stays the same, and nothing that counts for it is lost.</summary>
    [Theory]
    [InlineData(-30)]
    [InlineData(-9000)]
    public async Task An_evening_behind_costs_nothing(int days)
    {
        const int OpenBoxes = 302;
        Do(WinRankedBattle);
        Do(OpenBox);
        var before = await PointsAsync();
        Assert.All(before, points => Assert.True(points > 0));

        await GoToAsync(evening.AddDays(days));
        Assert.Null((await player.CallAsync("home/index"))["login_bonus"]);
        Assert.Equal(before, await PointsAsync());
        Do(OpenBox);
        await player.CallAsync($"treasure_box/put/1/{Items.VermilionBox}");

        await GoToAsync(evening.AddHours(3));
        Assert.Equal(before, await PointsAsync());
        Do(OpenBox);
        var missions = (await player.CallAsync("mission/index"))["event_missions"]!.AsArray();
        // One box was opened before, one during and one after the wrong date, and all three count
        // for the mission.
        Assert.Equal(3, (int)missions.Single(mission => (int)mission!["mission_id"]! == OpenBoxes)!["user_data"]!["progress"]!);
        Assert.NotEmpty((await player.CallAsync("treasure_box/open/1"))["rewards"]!.AsArray());
        AssertNothingLiesAhead();

        // The day's prize is still to come, and no other.
        await GoToAsync(evening.AddHours(9));
        Assert.NotNull((await player.CallAsync("home/index"))["login_bonus"]);
        Assert.Single(await PresentsAsync(), present => ((string)present!["message"]!).StartsWith("For place", StringComparison.Ordinal));
    }

    [Fact]
    public async Task Presents_wait_for_a_month_of_the_players_days_however_wrong_the_clock_was_meanwhile()
    {
        Send("Before", 150);
        await GoToAsync(evening.AddYears(1));
        Assert.Equal(150, await CountAsync());
        await GoToAsync(evening.AddDays(-40));
        Send("A month behind", 1);
        await GoToAsync(withoutBattery);
        Send("Battery empty", 1);
        await GoToAsync(evening.AddYears(2));
        Assert.Equal(152, await CountAsync());
        for (var day = 1; day <= 31; day++)
        {
            clock.Advance(TimeSpan.FromDays(1));
            var count = await CountAsync();
            // Up to day 27 all 152 presents must be there, and on day 31 none. Days 28 to 30 are
            // not checked, so the presents may run out on any of them.
            Assert.True(day is > 27 and < 31 || count == (day < 31 ? 152 : 0), $"{count} after {day} days");
        }

        void Send(string message, int count) =>
            Do((world, mira) => world.Presents.Send(mira, new Phrase(message, message), Enumerable.Repeat(Reward.Crystals(1), count)));

        async Task<int> CountAsync()
        {
            await player.CallAsync("home/index");
            // Presents whose message begins with "For ", such as ranking prizes, are left out, so
            // only those made by Send count.
            return (await PresentsAsync()).Count(present => !((string)present!["message"]!).StartsWith("For ", StringComparison.Ordinal));
        }
    }

    /// <summary>The very first evening may have no date at all.</summary>
    [Fact]
    public async Task Whoever_begins_without_a_battery_has_their_first_week_once_the_clock_is_right()
    {
        clock = new FakeTimeProvider(withoutBattery);
        await using var fresh = await TestServer.StartAsync(options => options with { Time = clock, ContentFolder = TestServer.BuiltContent });
        var newcomer = await TestClient.PrepareAsync(fresh, "Ren");
        await newcomer.CallAsync("home/index");
        clock.AdjustTime(evening);
        Assert.NotNull((await newcomer.CallAsync("home/index"))["login_bonus"]);
        clock.Advance(TimeSpan.FromDays(6));
        var shop = await newcomer.CallAsync("shop/top");
        // The date is read as UTC. It equals the corrected evening and not the day in 2001, and
        // the welcome offer is still there six days later.
        Assert.Equal(evening, new DateTimeOffset((DateTime)shop["user_data"]!["user_register_date"]!, TimeSpan.Zero));
        Assert.Contains(shop["card_pack"]!.AsArray(), pack => (int)pack!["card_pack_id"]! == Offers.Welcome.Id);
    }

    /// <summary>
    /// No battle is played: the win is told directly as a deed, with 5000 points and fire as main
    /// element, so that the battle points and rankings read by PointsAsync are above 0.
    /// </summary>
    private static void WinRankedBattle(World world, Player mira) => world.Deeds.Tell(
        mira,
        new BattleFought(new Match(1, BattleType.VersusRate, [Seat.Of(0, mira)]), BattleResult.Win, EndReason.LeaderBroken) { BattlePointsGained = 5000, MainElement = Element.Fire });

    private static void OpenBox(World world, Player mira) => world.Deeds.Tell(mira, new Deed(DeedKind.BoxOpened));

    private void AssertNothingLiesAhead()
    {
        var (database, now) = (server.Game.World.Database, server.Game.World.Time.GetServerTime());
        var tables = database.Query("select name from sqlite_schema where type = 'table'", row => row.GetString(0));
        // Each row becomes one line of text, so that moments inside stored JSON are found as well
        // as those in columns of their own.
        var moments = tables.SelectMany(table => database.Query($"select * from {table}", row => string.Join(" | ", Enumerable.Range(0, row.FieldCount).Select(row.GetValue))))
            .SelectMany(row => StoredMoment.Matches(row).Select(moment => DateTime.Parse(moment.Value, CultureInfo.InvariantCulture))).ToList();
        // Guards against a pattern that matches nothing, with which the next check would pass for
        // no reason.
        Assert.True(moments.Count > 100);
        Assert.All(moments, moment => Assert.True(moment <= now, $"{moment}"));
        // These are kept as Unix milliseconds, which the pattern cannot find.
        Assert.All(database.Query("select timestamp from guild_messages", row => row.GetInt64(0)), time => Assert.True(time <= now.WithOffset().ToUnixTimeMilliseconds()));
    }

    /// <summary>
    /// Looks up the world and the player anew each time, so that after a restart it works on the
    /// running game.
    /// </summary>
    private void Do(Action<World, Player> work)
    {
        var world = server.Game.World;
        world.Database.Run(() => work(world, world.Players.FindByOpenId(player.OpenId)!));
    }

    private async Task<int[]> PointsAsync()
    {
        var points = new List<int> { (int)(await player.CallAsync("home/index"))["user_profile"]!["current_bp"]! };
        foreach (var ranking in (int[])[2, 8, 9])
            points.Add((int)(await player.CallAsync($"ranking/detail/{ranking}"))["myself"]!["point"]!);
        return [.. points];
    }

    private async Task<JsonArray> PresentsAsync() => (await player.CallAsync("present/index"))["presents"]!.AsArray();

    private async Task GoToAsync(DateTimeOffset date)
    {
        clock = new FakeTimeProvider(date);
        await server.RestartAsync(options => options with { Time = clock, ContentFolder = TestServer.BuiltContent });
    }
}
