using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Match = Server.Battle.Match;
using Microsoft.Extensions.Time.Testing;
using Server.Battle;
using Server.Battle.Rules;
using Server.Cards;
using Server.Economy;
using Server.State;
using Xunit;

namespace Server.Tests;

/// <summary>After an evening in a wrong year the game goes on in the right one.</summary>
public sealed class ClockTests : IAsyncLifetime
{
    private static readonly DateTimeOffset evening = new(2026, 6, 10, 18, 0, 0, TimeSpan.Zero);

    private FakeTimeProvider clock;
    private TestServer server;
    private TestClient player;

    /// <summary>Everything that stores a moment happens in the wrong year.</summary>
    public async ValueTask InitializeAsync()
    {
        clock = new FakeTimeProvider(evening);
        server = await TestServer.StartAsync(options => options with { Time = clock, ContentFolder = TestServer.BuiltContent });
        player = await TestClient.PrepareAsync(server, "Mira");
        await player.CallAsync("present/receive", new { present_ids = (await PresentsAsync()).Select(present => (int)present!["user_present_id"]!) });
        await player.CallAsync("serial_code/input", new { code = "12481632" });

        await GoToAsync(evening.AddYears(5));
        await player.CallAsync("home/prepare");
        await player.CallAsync("home/index");
        await player.CallAsync($"treasure_box/put/1/{Items.VermilionBox}");
        await player.CallAsync("shop/card_pack_purchase", new { card_pack_variation_id = 13, card_pack_ticket_id = 0, purchased_number = 1 });
        await player.CallAsync("serial_code/input", new { code = "09090909" });
        server.Game.World.Database.Run(() =>
        {
            var world = server.Game.World;
            var mira = world.Players.FindByOpenId(player.OpenId)!;
            var seat = Seat.Of(0, mira);
            world.Deeds.Tell(mira, new BattleFought(new Match(1, BattleType.VersusRate, [seat]), BattleResult.Win, EndReason.LeaderBroken) { BattlePointsGained = 5000, MainElement = Element.Fire });
            world.Guilds.Admit(world.Guilds.Recommend(1)[0].Id, mira);
            world.Guilds.Chat.Say(world.Guilds.MembershipOf(mira)!.GuildId, mira, new Phrase("やあ", "Hello"), clock.GetServerTime());
            foreach (var resident in world.Residents.All().Take(3))
                world.Community.Follows.Add(mira, resident);
        });

        await GoToAsync(evening.AddHours(1));
        await player.CallAsync("home/index");
    }

    public ValueTask DisposeAsync() => server.DisposeAsync();

    [Fact]
    public void Nothing_stored_lies_ahead_that_is_not_meant_to()
    {
        var database = server.Game.World.Database;
        var tables = database.Query("select name from sqlite_schema where type = 'table' and name <> 'clock_left'", row => row.GetString(0));
        var rows = tables.SelectMany(table => database.Query($"select * from {table}", row =>
            $"{table}: {string.Join(" | ", Enumerable.Range(0, row.FieldCount).Select(row.GetValue))}"));
        Assert.DoesNotContain(rows, row => Regex.Replace(row, """"(End|ExpiresAt|Since)":"[^"]*"""", "").Contains("2031-", StringComparison.Ordinal));
        Assert.All(database.Query("select timestamp from guild_messages", row => row.GetInt64(0)), time => Assert.True(time <= clock.GetUtcNow().ToUnixTimeMilliseconds()));
    }

    [Fact]
    public async Task Gifts_missions_boxes_presents_and_rankings_go_on()
    {
        clock.Advance(TimeSpan.FromDays(1));
        var home = await player.CallAsync("home/index");
        Assert.NotNull(home["login_bonus"]);
        Assert.Equal("2026-06-11T00:00:00+00:00", (string?)(await player.CallAsync("mission/index"))["daily_missions"]![0]!["start_at"]);
        Assert.NotEmpty((await player.CallAsync("treasure_box/open/1"))["rewards"]!.AsArray());
        Assert.Equal(["For place 1 in the ranking \"Daily\"", .. Enumerable.Repeat("For your serial code", 3)], (await PresentsAsync()).Select(present => (string)present!["message"]!));
        foreach (var ranking in (int[])[1, 2, 3, 8, 9])
        {
            var term = await player.CallAsync($"ranking/detail/{ranking}");
            Assert.Equal((true, null), (term["ranking"]!.AsObject().Count > 5, (string?)term["next_term_id"]));
        }
    }

    /// <summary>A clock that is behind looks at first like one that was ahead before.</summary>
    [Fact]
    public async Task An_evening_in_an_earlier_month_costs_no_points()
    {
        var before = await PointsAsync();
        Assert.All(before, points => Assert.True(points > 0));
        await GoToAsync(evening.AddMonths(-1));
        await player.CallAsync("home/index");
        await GoToAsync(evening.AddHours(3));
        Assert.Equal(before, await PointsAsync());

        // The day's prize is still to come, and no other.
        await GoToAsync(evening.AddHours(9));
        await player.CallAsync("home/index");
        Assert.Single(await PresentsAsync(), present => ((string)present!["message"]!).StartsWith("For place", StringComparison.Ordinal));
    }

    [Fact]
    public async Task Presents_wait_for_a_month_however_wrong_the_clock_was_meanwhile()
    {
        Send("Before", 150);
        await GoToAsync(evening.AddYears(1));
        Assert.Empty(await SentAsync());
        await GoToAsync(evening.AddHours(1));
        Assert.Equal(150, (await SentAsync()).Count());
        await GoToAsync(evening.AddDays(-40));
        await player.CallAsync("home/index");
        Send("A month behind", 1);
        await GoToAsync(new DateTimeOffset(2001, 1, 1, 0, 0, 0, TimeSpan.Zero));
        Send("Battery empty", 1);
        await GoToAsync(evening.AddHours(2));

        Assert.Equal(["A month behind", "Battery empty", .. Enumerable.Repeat("Before", 150)], await SentAsync());
        clock.Advance(TimeSpan.FromDays(31));
        Assert.Equal(["Battery empty"], await SentAsync());

        void Send(string message, int count) =>
            Do((world, mira) => world.Presents.Send(mira, new Phrase(message, message), Enumerable.Repeat(Reward.Crystals(1), count)));

        async Task<IEnumerable<string>> SentAsync() =>
            (await PresentsAsync()).Select(present => (string)present!["message"]!).Where(message => !message.StartsWith("For ", StringComparison.Ordinal)).Order();
    }

    [Theory]
    [InlineData(7)]
    [InlineData(-30)]
    public async Task The_weeks_missions_go_on_after_a_day_in_another_week(int days)
    {
        const int OpenBoxes = 302;
        OpenBox();
        OpenBox();
        await GoToAsync(evening.AddDays(days));
        await player.CallAsync("home/index");
        OpenBox();
        await GoToAsync(evening.AddHours(2));
        Assert.Equal(2, await ProgressAsync());
        OpenBox();
        Assert.Equal(3, await ProgressAsync());

        void OpenBox() => Do((world, mira) => world.Deeds.Tell(mira, new Deed(DeedKind.BoxOpened)));

        async Task<int> ProgressAsync() =>
            (int)(await player.CallAsync("mission/index"))["event_missions"]!.AsArray().Single(mission => (int)mission!["mission_id"]! == OpenBoxes)!["user_data"]!["progress"]!;
    }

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
