/*
 * Checks what battles bring in the rankings, when ended terms pay their prizes, and that rankings,
 * profiles and battle introductions agree. Most tests let Fight book finished battles for Ann
 * straight in the server's world, one test plays a real match between computer players, and the
 * results are then read through the API. PointsOf and PrizesAsync reduce the answers to lists that
 * can be compared. Terms end by the fake clock, so the starting time and the steps taken from it
 * decide which have ended.
 */
using System.Text.Json.Nodes;
using Microsoft.Extensions.Time.Testing;
using Server.Battle;
using Server.Battle.Computer;
using Server.Battle.Rules;
using Server.Cards;
using Server.Community;
using Server.State;
using Xunit;

namespace Server.Tests;

public sealed class RankingTests : IAsyncLifetime
{
    /// <summary>
    /// Noon on the last day of June: twelve hours later a day and a month end together.
    /// </summary>
    private readonly FakeTimeProvider clock = new(new DateTimeOffset(2026, 6, 30, 12, 0, 0, TimeSpan.Zero));
    private TestServer server;
    private TestClient ann;

    public async ValueTask InitializeAsync()
    {
        server = await TestServer.StartAsync(options => options with { Time = clock });
        ann = await TestClient.PrepareAsync(server, "Ann");
    }

    public ValueTask DisposeAsync() => server.DisposeAsync();

    [Fact]
    public async Task Only_ranked_battles_count_and_each_ranking_counts_its_own()
    {
        // If this free battle counted, the totals below would be one battle higher, such as 15
        // broken shields instead of 12.
        Fight("W", BattleType.VersusFree);
        Fight("WWLW");

        var points = new List<string>();
        foreach (var ranking in Ranking.All)
        {
            // A ranking in which Ann has no entry gives null for "myself" and is left out.
            if ((await ann.CallAsync($"ranking/detail/{ranking.Id}"))["myself"] is { } own)
                points.Add($"{ranking.Name.English} {own["point"]}");
        }

        // Four ranked battles with the fixed figures from Fight: 4 * 3 shields, 4 * 1 clashes, 4 *
        // 2 spells. Three were won, and the loss after the first two ends the streak at 2.
        Assert.Equal(["Monthly 330", "Daily 330", "Rookie 330", "Wins 3", "Masters of Fire 3", "Shields broken 12", "Clashes 4", "Winning streak 2", "Spells played 8"], points);
        var daily = await ann.CallAsync("ranking/detail/8");
        // The rows are keyed by their place as text, so the own place must lead to the own row.
        Assert.Equal(ann.OpenId, (string)daily["ranking"]![$"{daily["myself"]!["position"]}"]!["open_id"]!);
        var place = (int)(await ann.CallAsync("ranking/detail/2"))["myself"]!["position"]!;
        Assert.Equal(place, (int)(await ann.CallAsync($"profile/{ann.OpenId}"))["profile"]!["current_battle_results"]!["bp_ranking"]!);
        Assert.Equal(place, (int)(await ann.CallAsync("home/prepare"))["position"]!);
    }

    [Fact]
    public async Task A_battle_played_by_the_rules_stands_in_the_ranking_as_its_result_tells()
    {
        await server.RestartAsync(options => options with { Time = clock, ContentFolder = TestServer.BuiltContent });
        TestClient[] players = [await TestClient.PrepareAsync(server, "Ben"), await TestClient.PrepareAsync(server, "Cid")];
        var world = server.Game.World;
        var results = world.Database.Run(() =>
        {
            var seats = players.Select((player, side) => Seat.Of(side, world.Players.FindByOpenId(player.OpenId)!) with { Setup = Shipped.Deck("Fire") with { ComputerLevel = ComputerPlayer.Random } });
            // The fixed seed goes with the setup of the match, so that it doesn't change from run
            // to run.
            var match = new Match(1, BattleType.VersusRate, [.. seats]) { Terms = new Setup { Seed = 1 } };
            var play = new Playthrough(match.Setup, Shipped.Catalogue);
            ComputerPlayer.PlayOn(play);
            return new Settlement(world, match, play).Settle();
        });

        // Whoever is settled first may yet be passed by the other.
        foreach (var (side, player) in players.Index())
        {
            // Results are keyed by side, counted from 1.
            var told = results[$"{side + 1}"]!["ranking"]!["battle_point"]!;
            var listed = (await player.CallAsync("ranking/detail/2"))["myself"]!;
            Assert.Equal((int)told["current"]!, (int)listed["point"]!);
            // A place told as 40 may be listed as 40 or 41, but not as 39 or 42.
            Assert.InRange((int)listed["position"]! - (int)told["position"]!, 0, 1);
        }
    }

    [Fact]
    public async Task An_ended_term_pays_once_however_late_the_player_returns()
    {
        // So many wins put Ann in first place, which the prizes below name.
        Fight(new string('W', 600));
        Assert.Empty(await PrizesAsync());

        // The day and the month end together; the week goes on.
        clock.Advance(TimeSpan.FromHours(12));
        var prizes = await PrizesAsync();
        Assert.Contains("For place 1 in the ranking \"Daily\" 400", prizes);
        Assert.Contains("For place 1 in the ranking \"Monthly\" 2000", prizes);
        Assert.DoesNotContain(prizes, prize => prize.Contains("Rookie", StringComparison.Ordinal));
        // The new month starts from zero points.
        Assert.Equal(0, (int)(await ann.CallAsync("home/prepare"))["user_attributes"]!["current_bp"]!);
        Assert.True((bool?)(await ann.CallAsync("home/index"))["Badge"]!["ranking_daily"]);
        await ann.CallAsync("ranking/detail/8");
        // Opening the ranking removes the badge, which is then null and not false; hence the bool?
        // above.
        Assert.Null((await ann.CallAsync("home/index"))["Badge"]!["ranking_daily"]);

        await server.RestartAsync(options => options with { Time = clock });
        // Asking again after the restart must give the same list: nothing is paid twice or lost.
        Assert.Equal(prizes, await PrizesAsync());
        clock.Advance(TimeSpan.FromDays(400));
        // The Rookie term was still running before, and pays in full although Ann comes more than
        // a year later.
        Assert.Contains("For place 1 in the ranking \"Rookie\" 600", await PrizesAsync());
    }

    [Fact]
    public async Task Residents_fill_this_term_and_the_last_alike_however_often_anybody_looks()
    {
        // A second server with its own clock at the same moment: one is looked at every six hours,
        // the other left alone in between.
        var otherClock = new FakeTimeProvider(clock.GetUtcNow());
        await using var other = await TestServer.StartAsync(options => options with { Time = otherClock });
        var absent = await TestClient.PrepareAsync(other, "Ann");
        await absent.CallAsync("ranking/index");
        // Twelve steps of six hours, 72 in total.
        for (var hours = 0; hours < 72; hours += 6)
        {
            await ann.CallAsync("ranking/index");
            clock.Advance(TimeSpan.FromHours(6));
        }

        // The other server crosses the same 72 hours in one leap.
        otherClock.SetUtcNow(clock.GetUtcNow());
        foreach (var ranking in Ranking.All.Where(ranking => ranking != Ranking.Guilds))
        {
            var present = await ann.CallAsync($"ranking/detail/{ranking.Id}");
            var last = await ann.CallAsync($"ranking/detail/{ranking.Id}/{present["previous_term_id"]}");
            // The two terms must point at each other, and the present one has none after it.
            Assert.Equal(((string?)present["term_id"], null), ((string?)last["next_term_id"], (string?)present["next_term_id"]));
            // Compares the points with their own sorted copy, cut at 100, so the order and the
            // length are checked at once.
            Assert.All([present, last], term => Assert.Equal(PointsOf(term).OrderDescending().Take(100), PointsOf(term)));
            Assert.All([present, last], term => Assert.NotEmpty(PointsOf(term)));
            Assert.Equal(PointsOf(present), PointsOf(await absent.CallAsync($"ranking/detail/{ranking.Id}")));
        }

        Assert.Equal(100, PointsOf(await ann.CallAsync("ranking/detail/2/20260601")).Count);
        // Refused are two unknown rankings, a day on which no term of ranking 2 starts, a term
        // still to come, as the clock stands at 3 July, and a text that is no date.
        foreach (var path in (string[])["0", "20", "2/20260602", "2/20260801", "2/soon"])
            Assert.True(await ann.IsRefusedAsync($"ranking/detail/{path}"), path);
    }

    [Fact]
    public async Task A_battle_introduces_its_players_as_their_profiles_do()
    {
        var ben = await TestClient.PrepareAsync(server, "Ben");
        Fight("W");
        // Makes the follow status differ from that of a stranger, so that comparing it means
        // something.
        await ben.CallAsync($"follow/{ann.OpenId}/follow");
        var profile = (await ben.CallAsync($"profile/{ann.OpenId}"))["profile"]!;

        var world = server.Game.World;
        var shown = world.Database.Run(() =>
        {
            var reader = world.Players.FindByOpenId(ben.OpenId)!;
            Seat[] seats = [Seat.Of(0, world.Players.FindByOpenId(ann.OpenId)!), Seat.Of(1, reader)];
            // Introduced as Ben sees it, like the profile above; title and follow status depend on
            // the reader.
            return world.Rooms.Introduce(new Match(1, BattleType.VersusRate, seats), reader.Id)["players"]![seats[0].Key]!;
        });
        Assert.Equal(
            $"{profile["display_title"]} {profile["follow_status"]} {profile["current_battle_results"]!["bp_ranking"]}",
            $"{shown["title"]!["en"]} {shown["follow_status"]} {shown["ranking"]!["bp_ranking"]}");
    }

    [Fact]
    public async Task A_guild_has_what_its_members_earn_and_ranks_them_among_themselves()
    {
        var ben = await TestClient.PrepareAsync(server, "Ben");
        var founded = await ben.CallAsync("guild/create", new { name = "Cranes", accept_condition = 0 });
        await ann.CallAsync($"guild_join/request/{founded["guild_id"]}");
        // Fought after Ann has joined, so that the points count for the guild.
        Fight("WL");

        var guilds = await ben.CallAsync("ranking/detail/3");
        Assert.Equal("Cranes", (string)guilds["ranking"]!["7"]!["name"]!);
        Assert.Equal(("Cranes", 120, 7), ((string)guilds["myself"]!["name"]!, (int)guilds["myself"]!["point"]!, (int)guilds["myself"]!["position"]!));
        var members = await ben.CallAsync("ranking/detail/19");
        // Ann's 120 and the founder's 0 add up to the guild's 120.
        Assert.Equal([120, 0], PointsOf(members));
        Assert.Equal(2, (int)members["myself"]!["position"]!);
        clock.Advance(TimeSpan.FromDays(1));
        Assert.Contains(await PrizesAsync(), prize => prize.StartsWith("For place 7 in the ranking \"Guilds\""));
    }

    /// <summary>
    /// A JsonObject keeps the order of the answer, so the list shows the ranking as the server
    /// sorted it.
    /// </summary>
    private static List<int> PointsOf(JsonNode term) => [.. term["ranking"]!.AsObject().Select(entry => (int)entry.Value!["point"]!)];

    private async Task<List<string>> PrizesAsync()
    {
        // Ann visits first, so that prizes due by now can be paid before the presents are read
        // from the world.
        await ann.CallAsync("home/index");
        var world = server.Game.World;
        var presents = world.Database.Run(() => world.Presents.Of(world.Players.FindByOpenId(ann.OpenId)!).Waiting);
        return [.. presents.Select(present => $"{present.Message.English} {present.Reward.Count}").Where(text => text.Contains("ranking", StringComparison.Ordinal))];
    }

    /// <summary>Ends a battle with a Fire deck for each letter: W wins it.</summary>
    private void Fight(string results, BattleType type = BattleType.VersusRate)
    {
        // Works on the world directly, with Ann's seat alone in the match. Any letter but W is a
        // loss.
        var world = server.Game.World;
        world.Database.Run(() =>
        {
            var player = world.Players.FindByOpenId(ann.OpenId)!;
            // Loaded once for all letters, so points and streaks build up from battle to battle.
            var (seat, standing) = (Seat.Of(0, player), world.Documents.Load<Standing>(player.Id));
            foreach (var result in results.Select(letter => letter == 'W' ? BattleResult.Win : BattleResult.Lose))
            {
                // Book changes the standing in place, so the points gained are the difference from
                // this copy. A free battle isn't booked and gains 0, but is told all the same.
                var before = standing.Copy();
                if (type == BattleType.VersusRate)
                    Ladder.Book(standing, result, false, before);
                world.Deeds.Tell(player, new BattleFought(new Match(1, type, [seat]), result, EndReason.GivenUp)
                {
                    BattlePointsGained = standing.BattlePoint - before.BattlePoint, MainElement = Element.Fire, ShieldsBroken = 3, Conflicts = 1, SpellsPlayed = 2,
                });
            }
        });
    }
}
