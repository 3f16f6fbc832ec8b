/*
 * Follows players into battles and checks what others may see of them, on a test server whose
 * clock moves only when a test advances it. Players act through the calls of a TestClient and the
 * channels held by a Fighter, while World gives a direct look at rooms, matches and the database.
 * SeekAsync enters the lobby and leaves the match message unread, and MatchOf turns that message
 * into the stored match. To test a waiting time, a test advances the clock and then reads the next
 * message or counts the rooms.
 */
using System.Text.Json.Nodes;
using Microsoft.Extensions.Time.Testing;
using Server.Battle;
using Server.Battle.Computer;
using Server.Battle.Rules;
using Server.Battle.Wire;
using Server.Cards;
using Server.State;
using Xunit;
using static Server.Tests.Fighter;

namespace Server.Tests;

public sealed class VersusTests : IAsyncLifetime
{
    private const int Ranked = 1;
    private const int Free = 2;
    private const int CannotJoin = 705901;
    /// <summary>
    /// Also the answer where watching or a replay is refused, so the result alone does not tell a
    /// refusal from a battle that is over.
    /// </summary>
    private const int BattleIsGone = 710001;

    private readonly FakeTimeProvider clock = new(new DateTimeOffset(2026, 5, 1, 9, 0, 0, TimeSpan.Zero));
    private TestServer server = null!;
    private TestClient ann = null!, ben = null!, cleo = null!;

    private World World => server.Game.World;

    private int Rooms => World.Database.Run(() => World.Rooms.Count);

    public async ValueTask InitializeAsync()
    {
        server = await TestServer.StartAsync();
        // The built tables go in before the restart, so that the game started with the fixed clock
        // and seed finds them. The players are prepared only after it, in the same game the tests
        // use.
        foreach (var table in Directory.GetFiles(Path.Combine(TestServer.BuiltContent, "tables")))
            server.AddContent($"tables/{Path.GetFileName(table)}", await File.ReadAllBytesAsync(table));
        await server.RestartAsync(options => options with { Time = clock, Seed = 1 });
        (ann, ben, cleo) = (await TestClient.PrepareAsync(server, "Ann"), await TestClient.PrepareAsync(server, "Ben"), await TestClient.PrepareAsync(server, "Cleo"));
    }

    public async ValueTask DisposeAsync()
    {
        await server.DisposeAsync();
        // Checked after the server has stopped, so a line logged while it shuts down fails the
        // test too.
        Assert.Empty(server.Log);
    }

    [Fact]
    public async Task People_who_seek_the_same_are_paired_and_who_stays_alone_gets_a_resident_of_their_rank()
    {
        // Cleo gets the top standing, so the resident found for her must stand near the highest
        // rank and cannot be just anybody.
        World.Database.Run(() =>
        {
            var standing = World.Documents.Load<Standing>(int.Parse(cleo.OpenId));
            (standing.Grade, standing.GradeLevel) = (Standing.HighestGrade, Standing.StepsPerGrade);
        });
        Assert.Equal(10 * (await ListAsync(ben)).Count, await ActivityAsync());
        using var cleos = await SeekAsync(cleo, Free);
        using var anns = await SeekAsync(ann, Ranked);
        Assert.Equal(90, await ActivityAsync());
        // Nine seconds are too short for a resident. Ben, seeking the same as Ann, is paired with
        // her, while Cleo, who seeks a free battle, still has no message.
        clock.Advance(TimeSpan.FromSeconds(9));
        using var bens = await SeekAsync(ben, Ranked);

        var (forAnn, forBen) = (await anns.NextAsync(), await bens.NextAsync());
        Assert.Equal([ann.OpenId, ben.OpenId], MatchOf(forAnn).Seats.Select(seat => seat.OpenId));
        Assert.Equal((BattleType.VersusRate, (long)forAnn["room_id"]!), (MatchOf(forBen).Type, MatchOf(forBen).Id));
        Assert.Empty(await cleos.DrainAsync());

        // This is the tenth second since Cleo began, and she gets a resident within one rank of
        // her own. Ann began at the same clock time, and the last check shows that she gets no
        // second match.
        clock.Advance(TimeSpan.FromSeconds(1));
        var match = MatchOf(await cleos.NextAsync());
        var ranks = World.Database.Run(() => match.Seats.Select(seat => World.Documents.Load<Standing>(seat.PlayerId!.Value).Rank).ToList());
        Assert.InRange(ranks[1], ranks[0] - 1, ranks[0] + 1);
        Assert.Equal((BattleType.VersusFree, 4), (match.Type, match.Seats[1].Setup.ComputerLevel));
        Assert.Empty(await anns.DrainAsync());
    }

    [Fact]
    public async Task Who_leaves_the_lobby_or_never_comes_to_the_room_leaves_nothing_behind()
    {
        using (var earlier = await SeekAsync(ann, Ranked))
        using (await SeekAsync(ann, Ranked))
            Assert.Equal(ActionCode.MatchingFailed, (int)(await earlier.NextAsync())["action_code"]!);
        using (var socket = await ChannelTests.ConnectAsync(server, token: World.Channels.IssueToken(int.Parse(ben.OpenId))))
        {
            // A second join that is refused leaves the first as it was.
            foreach (var type in new[] { Ranked, 99 })
                await ChannelTests.SendAsync(socket, "matching:lobby", "phx_join", "1", new { type });
            while (!(await ChannelTests.ReceiveAsync(socket)).Contains("\"error\""))
            {
            }
        }

        // A dropped connection is noticed in real time, not by the fake clock, so the test waits
        // for the lobby to empty before it advances. With a seeker left, the minute that follows
        // could bring a resident and open a room.
        Assert.True(SpinWait.SpinUntil(() => World.Database.Run(() => World.Arena.Matchmaker.Seekers) == 0, TimeSpan.FromSeconds(20)));
        clock.Advance(TimeSpan.FromMinutes(1));
        Assert.Equal(0, Rooms);

        using var anns = await SeekAsync(ann, Ranked);
        using var bens = await SeekAsync(ben, Ranked);
        using var room = await JoinAsync(server, ann, MatchOf(await anns.NextAsync()).Id);
        await room.DrainAsync();
        clock.Advance(TimeSpan.FromSeconds(30));
        Assert.Equal(ActionCode.RoomWait, CodeOf(await room.NextAsync()));
        Assert.Equal(0, Rooms);
        Assert.Null((await ann.CallAsync("room/current"))["room_id"]);
    }

    [Fact]
    public async Task A_private_room_takes_one_guest_while_its_host_is_there_and_lets_nobody_wait_for_ever()
    {
        var room = (long)(await ann.CallAsync("room/create"))["room_id"]!;
        // Refused because the host has not connected to the room yet; creating it is not enough.
        Assert.Equal(CannotJoin, await JoinRoomAsync(ben));
        using var host = await JoinAsync(server, ann, room);
        clock.Advance(TimeSpan.FromHours(2));
        // The calls run from left to right: the host cannot be her own guest, Ben takes the place,
        // and Cleo finds it taken. The two hours before show that a connected host may wait that
        // long.
        Assert.Equal((CannotJoin, 0, CannotJoin), (await JoinRoomAsync(ann), await JoinRoomAsync(ben), await JoinRoomAsync(cleo)));
        using (var stranger = await JoinAsync(server, cleo, room, 2))
            Assert.False(stranger.IsAdmitted);

        // The first guest never connects, the second sees the host go.
        clock.Advance(TimeSpan.FromMinutes(1));
        await host.NextAsync(ActionCode.ReturnRoomJoin);
        Assert.Equal(0, await JoinRoomAsync(cleo));
        using var guest = await JoinAsync(server, cleo, room, 2);
        host.Dispose();
        await guest.NextAsync(ActionCode.ReturnRoomJoin);
        Assert.Equal(0, Rooms);

        await ann.CallAsync("room/create");
        clock.Advance(TimeSpan.FromMinutes(30));
        Assert.Equal(0, Rooms);

        Task<int> JoinRoomAsync(TestClient client) => ResultAsync(client, "room/join", new { room_id = room });
    }

    [Fact]
    public async Task A_battle_is_watched_only_with_its_players_consent_and_shows_no_placing_early()
    {
        using var anns = await SeekAsync(ann, Ranked);
        using var bens = await SeekAsync(ben, Ranked);
        var room = MatchOf(await anns.NextAsync()).Id;
        using var first = await JoinAsync(server, ann, room);
        using var second = await JoinAsync(server, ben, room, 2);
        await first.ChooseDeckAsync();
        await second.ChooseDeckAsync();
        var placing = await second.LoadAsync();
        await first.AnswerAsync(await first.LoadAsync());

        var watch = new { room_id = room, target_open_id = ann.OpenId };
        // Only Ben's consent is switched. Without it the battle is missing from the list and
        // cannot be watched by its id either, although it is Ann whom Cleo wants to watch.
        foreach (var isAllowed in new[] { false, true })
        {
            await ben.CallAsync("profile/update_battle_watching_allow", new { battle_watching_allow = isAllowed });
            Assert.Equal(isAllowed, (await ListAsync(cleo)).Any(battle => (long)battle["room_id"]! == room));
            Assert.Equal(isAllowed ? 0 : BattleIsGone, await ResultAsync(cleo, "room/watch", watch));
        }

        Assert.Equal(BattleIsGone, await ResultAsync(ben, "room/watch", watch));
        Assert.Equal(BattleIsGone, await ResultAsync(ben, "room/replay", new { replay_id = room, target_open_id = ann.OpenId }));

        // Ann has set a card. Her spectator sees what Ben saw before that, can ask for nothing later, and cannot give up for her.
        using var watcher = await JoinAsync(server, cleo, room, topic: $"watcher:{cleo.OpenId}");
        // A spectator names the last response she has and gets the one after it. Naming the one
        // before the placing brings the placing, with the players just as Ben got them. Naming the
        // placing itself brings only a pending notice, and the give-up goes unanswered and leaves
        // the room open.
        await watcher.SendAsync(ActionCode.WatchingNextResponse, transaction: IdOf(placing) - 1);
        Assert.Equal(placing["players"]!.ToJsonString(), (await watcher.NextAsync(ActionCode.PlacingStart))["players"]!.ToJsonString());
        await watcher.SendAsync(ActionCode.WatchingNextResponse, transaction: IdOf(placing));
        await watcher.SendAsync(ActionCode.GiveUp);
        Assert.Equal([ActionCode.WatchingPending], (await watcher.DrainAsync()).Select(CodeOf));
        Assert.Equal(1, Rooms);

        // She is told of the players what concerns herself.
        await cleo.CallAsync($"follow/{ann.OpenId}/follow");
        await watcher.SendAsync(ActionCode.WatchingInitialResponse);
        var shown = (await watcher.NextAsync(ActionCode.GameStart))["profile"]!["players"]!.AsObject();
        Assert.Equal([1, 0], shown.Select(player => (int)player.Value!["follow_status"]!));

        // Who was watching may come back after the end, but not for ever; only its players have its replay.
        await ben.CallAsync("room/giveup");
        Assert.Equal(0, await ResultAsync(cleo, "room/watch", watch));
        clock.Advance(TimeSpan.FromSeconds(30));
        Assert.Equal(BattleIsGone, await ResultAsync(cleo, "room/watch", watch));
        Assert.Equal(BattleIsGone, await ResultAsync(cleo, "room/replay", new { replay_id = room, target_open_id = ann.OpenId }));
        Assert.Equal(0, await ResultAsync(ben, "room/replay", new { replay_id = room, target_open_id = ben.OpenId }));
    }

    [Fact]
    public async Task Residents_always_have_battles_listed_but_play_one_only_when_it_is_watched()
    {
        var listed = await ListAsync(ann);
        Assert.Equal(listed.Select(battle => battle.ToJsonString()), (await ListAsync(ben)).Select(battle => battle.ToJsonString()));
        Assert.Distinct(listed.SelectMany(battle => battle["users"]!.AsArray()).Select(user => (string?)user!["open_id"]));

        var watch = new { room_id = (long)listed[0]["room_id"]!, target_open_id = (string?)listed[0]["users"]![1]!["open_id"] };
        await ann.CallAsync("room/watch", watch);
        // Ann's watching sets the battle off, and it is played to its end without the fake clock
        // moving. Ben's later request must not play another, so the battles table holds this one
        // id.
        Assert.True(SpinWait.SpinUntil(() => Rooms == 0, TimeSpan.FromSeconds(60)));
        await ben.CallAsync("room/watch", watch);
        Assert.Equal([watch.room_id], World.Database.Run(() => World.Database.Query("select id from battles", row => row.GetInt64(0))));

        clock.Advance(TimeSpan.FromHours(1));
        Assert.Equal(BattleIsGone, await ResultAsync(cleo, "room/watch", watch));
        // After an hour the list is as long as before but wholly new: each id lies above the
        // highest old one.
        Assert.Equal(listed.Count, (await ListAsync(cleo)).Count(battle => (long)battle["room_id"]! > listed.Max(old => (long)old["room_id"]!)));
    }

    [Fact]
    public async Task A_veterans_history_is_that_of_their_rank_and_each_battle_ends_in_its_replay_as_it_is_listed()
    {
        var veteran = await TestClient.PrepareAsync(server, "Vera", PreparedPlayer.Veteran);
        var history = (await veteran.CallAsync("battle_history/index"))["histories"]!.AsArray();
        var replayed = history.Select(entry => World.Database.Run(() => World.Rooms.Store.Replay(World.Rooms.Store.Find((long)entry!["replay_id"]!)!.Match)!.State.Outcome!.Winner == 0));
        // The history has the newest battle first, hence the reversal of Wins. Each stored battle
        // is also replayed to its end, where winner 0 is the veteran's side.
        Assert.Equal(Community.PreparedCommunity.Wins.Reverse(), history.Select(entry => (int)entry!["battle_result"]! == (int)BattleResult.Win));
        Assert.Equal(Community.PreparedCommunity.Wins.Reverse(), replayed);
        Assert.Null((await veteran.CallAsync("room/current"))["room_id"]);
    }

    [Fact]
    public void A_battle_is_forgotten_once_it_has_left_the_histories_of_both_and_a_day_is_over() => World.Database.Run(() =>
    {
        var store = World.Rooms.Store;
        var match = Arrange(ann, ben);
        // One battle is played out by two random computer players and then stored under many ids,
        // as only the number, age and players of the battles matter here.
        var play = new Playthrough(match.With(match.Seats[0].PlayedAt(ComputerPlayer.Random)).With(match.Seats[1].PlayedAt(ComputerPlayer.Random)).Setup, World.Tables.Catalogue);
        ComputerPlayer.PlayOn(play);
        var (shared, open) = (Fight(ann, ben), Arrange(cleo, ben));
        store.Add(open);
        var bens = Enumerable.Range(0, 40).Select(_ => Fight(ben)).ToList();
        // Forty battles are more than a history holds, yet the oldest stays stored while its day
        // is not over.
        Assert.NotNull(store.Find(bens[0]));

        clock.Advance(TimeSpan.FromDays(2));
        bens.Add(Fight(ben));
        bens.Add(Fight(ben));
        // Of Ben's 42 later battles the last 31 remain, one more than the 30 his history shows.
        // The shared one has left his history but is still in Ann's, and the open one has not
        // ended.
        Assert.Equal([shared, open.Id, .. bens[^31..]], World.Database.Query("select id from battles order by id", row => row.GetInt64(0)));
        Assert.Equal(bens[^30..], store.FindHistory(int.Parse(ben.OpenId)).Select(entry => entry.Battle.Match.Id).Reverse());

        long Fight(params TestClient[] players)
        {
            var past = Arrange(players);
            store.AddPast(past, play, World.Time.GetServerTime());
            return past.Id;
        }

        Match Arrange(params TestClient[] players)
        {
            // A resident is always added and the list then cut to two: he fills side 1 when one
            // player is given and falls away when there are two.
            Seat[] seats = [.. players.Select((player, side) => SeatOf(side, World.Players.FindByOpenId(player.OpenId)!)), World.Arena.SeatResident(1, World.Residents.All()[0])];
            return World.Rooms.Arrange(BattleType.VersusFree, seats[..2]);
        }

        Seat SeatOf(int side, Player player) => Seat.Of(side, player).WithDeck(World.Documents.Load<DeckList>(player.Id).Decks[0], World.Tables);
    });

    private static async Task<int> ResultAsync(TestClient client, string path, object request) => (int)(await client.AnswerAsync(path, request))["result"]!;

    private static async Task<List<JsonNode>> ListAsync(TestClient client) => [.. (await client.CallAsync("room/watchable"))["battles"]!.AsArray().OfType<JsonNode>()];

    private async Task<int> ActivityAsync() => (int)(await ben.CallAsync("home/index"))["voltage"]!;

    private Match MatchOf(JsonNode success) => World.Database.Run(() => World.Rooms.FindMatch((long)success["room_id"]!)!);

    private async Task<Fighter> SeekAsync(TestClient client, int type)
    {
        await client.CallAsync("matching/start");
        var lobby = await JoinAsync(server, client, 0, topic: "matching:lobby", parameters: new { type });
        // Reading this first message here means that the next one a test reads is the outcome of
        // the search.
        Assert.Equal(ActionCode.MatchingStarted, (int)(await lobby.NextAsync())["action_code"]!);
        return lobby;
    }
}
