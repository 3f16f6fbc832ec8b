/*
 * Checks what greets a player at home as days pass: season films, login bonuses, missions, notices
 * and the request for a rating. Most tests step through time by restarting the server with the
 * options from On, which carry a new clock set to a given day; the player's state has to outlast
 * each restart. The rating test instead moves one clock under a running server.
 */
using System.Text.Json.Nodes;
using Microsoft.Extensions.Time.Testing;
using Xunit;

namespace Server.Tests;

public sealed class HomeTests
{
    [Fact]
    public async Task Each_season_is_announced_once_and_not_to_a_newcomer()
    {
        await using var server = await TestServer.StartAsync(On(0));
        var player = await TestClient.RegisterAsync(server);
        // The first visit of a newcomer shows nothing, the second start of the game brings the
        // film, and neither a mere return home nor a third start repeats it.
        Assert.Null((await ComeHomeAsync(player))["login_movie"]);
        var home = await ComeHomeAsync(player);
        Assert.Equal("season", (string)home["login_movie"]![0]!["movie_file"]!);
        Assert.Contains("/web/en/", (string)home["login_pop_up"]![0]!["detail_url"]!, StringComparison.Ordinal);
        Assert.Null((await player.CallAsync("home/index"))["login_movie"]);
        Assert.Null((await ComeHomeAsync(player))["login_movie"]);

        // Seventy days later the next season runs, so the same player is told again, with the
        // season's beginning as release date.
        await server.RestartAsync(On(70));
        var next = await ComeHomeAsync(player);
        Assert.Equal(("Season 2: Blossom", "Season 3: Thunder"), ((string)home["current_season_title"]!, (string)next["current_season_title"]!));
        Assert.Equal((string)(await player.CallAsync("ranking/detail/1"))["begin_date"]!, (string)next["login_movie"]![0]!["release_date"]!);
    }

    [Fact]
    public async Task Bonuses_and_daily_missions_come_once_a_day_whatever_happens_to_server_and_clock()
    {
        await using var server = await TestServer.StartAsync(On(0));
        var player = await TestClient.RegisterAsync(server);
        var told = new List<string>();
        // Day 1 comes again, the clock falls back to day 0 and returns, and days 3 and 4 are left
        // out. None of this may pay twice or break the count: day 5 simply gives the third bonus.
        foreach (var day in (int[])[0, 1, 1, 0, 1, 2, 5, 6, 7, 8, 9, 10])
        {
            await server.RestartAsync(On(day));
            var home = await player.CallAsync("home/index");
            var days = home["login_bonus"]?.AsArray().Select(bonus => (int)bonus!["receive_day"]!) ?? [];
            // The three daily missions are shown exactly when a bonus is, and are missing
            // otherwise.
            Assert.Equal(days.Any() ? 3 : null, home["daily_mission"]?.AsArray().Count);
            // Reads as bonus days, crystals and poster: "2+2:600" means two bonuses, each at its
            // second day, and 600 crystals held. After the fourth day only one of the two goes on,
            // to 7, and then starts at 1 again.
            told.Add($"{string.Join('+', days)}:{home["holdings"]!["free_crystal"]}{(home["login_burn"] is null ? "" : " poster")}");
        }

        Assert.Equal(
            [":300", "1+1:400", ":400", ":400", ":400", "2+2:600", "3+3:700 poster", "4+4:700", "5:800", "6:800", "7:800", "1:900 poster"],
            told);
    }

    [Fact]
    public async Task One_kind_of_missions_is_read_as_the_whole_list_has_it()
    {
        await using var server = await TestServer.StartAsync(On(0));
        var player = await TestClient.RegisterAsync(server);
        var all = await player.CallAsync("mission/index");
        // Kind 2 must match the total missions of the full list to the letter, while a kind of 4
        // is refused.
        Assert.Equal(all["total_missions"]!.ToJsonString(), (await player.CallAsync("mission/read/2"))["missions"]!.ToJsonString());
        Assert.True(await player.IsRefusedAsync("mission/read/4"));
    }

    [Fact]
    public async Task Notices_have_their_pages_and_stay_read_until_a_new_week_brings_one()
    {
        await using var server = await TestServer.StartAsync(On(0));
        // The server keeps the day of the last restart, so the second player registers on day 7
        // and meets the new week on day 14.
        foreach (var (language, day) in ((string, int)[])[("ja", 7), ("en", 14)])
        {
            var player = await TestClient.RegisterAsync(server, language: language);
            foreach (var notice in (await player.CallAsync("home/index"))["information"]!.AsArray())
            {
                // Asked before each notice is read, so the badge must stay lit until the very last
                // one is done.
                Assert.True((bool)(await player.CallAsync("home/index"))["Badge"]!["infomation"]!);
                Assert.NotEmpty(await player.GetAsync((string)notice!["webview_url"]!));
                await player.CallAsync("info/read", new { type = (int)notice["type"]!, info_id = (int)notice["information_id"]! });
            }

            Assert.False((bool)(await player.CallAsync("home/index"))["Badge"]!["infomation"]!);
            await server.RestartAsync(On(day));
            // The new week adds one unread notice, and those read before the restart remain read.
            Assert.Single((await player.CallAsync("home/index"))["information"]!.AsArray(), notice => (bool)notice!["unread"]!);
        }
    }

    /// <summary>
    /// Three days pass without a question, and the status is read on the fourth after the flags are
    /// sent. Without a flag it is 1, one flag of 1 makes it 2, and either a flag of 2 after that or
    /// three flags of 1 end at 3.
    /// </summary>
    [Theory]
    [InlineData(new int[0], 1)]
    [InlineData(new[] { 1 }, 2)]
    [InlineData(new[] { 1, 2 }, 3)]
    [InlineData(new[] { 1, 1, 1 }, 3)]
    public async Task A_player_who_keeps_coming_is_asked_for_a_rating_but_not_for_ever(int[] flags, int status)
    {
        var clock = new FakeTimeProvider();
        await using var server = await TestServer.StartAsync(options => options with { Time = clock });
        var player = await TestClient.RegisterAsync(server);
        for (var day = 0; day < 3; day++, clock.Advance(TimeSpan.FromDays(1)))
            Assert.Equal(0, (int)(await player.CallAsync("home/index"))["store_review_status"]!);
        foreach (var flag in flags)
            await player.CallAsync("platform/store/review", new { flag });
        Assert.Equal(status, (int)(await player.CallAsync("home/index"))["store_review_status"]!);
    }

    /// <summary>Starts the game and goes home.</summary>
    private static async Task<JsonNode> ComeHomeAsync(TestClient player)
    {
        // Has to come first: home/index alone does not announce a season.
        await player.CallAsync("home/prepare");
        return await player.CallAsync("home/index");
    }

    /// <summary>So many days after a Friday. Each is in another time zone, on either side of the date line.</summary>
    private static Func<GameServerOptions, GameServerOptions> On(int day)
    {
        // At 11:00 UTC an even day, 14 hours ahead, is already at 01:00 of the next date, and an
        // odd day, 12 hours behind, is still at 23:00 of the date before. A server that counted
        // days by local time would thus see day 1 before day 0.
        var clock = new FakeTimeProvider(new DateTimeOffset(2026, 5, 1, 11, 0, 0, TimeSpan.Zero).AddDays(day));
        clock.SetLocalTimeZone(TimeZoneInfo.CreateCustomTimeZone("Far", TimeSpan.FromHours(day % 2 == 0 ? 14 : -12), null, null));
        return options => options with { Time = clock };
    }
}
