/*
 * Tests battles as players meet them: over sockets and HTTP calls, with restarts, timeouts, bad
 * messages and spectators. InitializeAsync prepares Ann and Ben on a server with the real card
 * tables, and BeginSoloAsync or BeginVersusAsync brings them into a battle. Fighters then answer
 * step by step until the result. RestartAsync replaces the running server but keeps what is
 * stored, so a battle can go on only from what has been written down. The fake clock stands still
 * unless a test advances it, and the list of deeds collects finished battles across all restarts.
 */
using System.Text.Json.Nodes;
using Microsoft.Extensions.Time.Testing;
using Server.Battle;
using Server.Battle.Rules;
using Server.Battle.Wire;
using Server.Cards;
using Server.State;
using Xunit;
using static Server.Tests.Fighter;

namespace Server.Tests;

public sealed class RoomTests : IAsyncLifetime
{
    private const int Novice = 101;

    /// <summary>
    /// Time passes by Advance alone, so a deadline runs out exactly where a test says, however slow
    /// the machine is.
    /// </summary>
    private readonly FakeTimeProvider clock = new(new DateTimeOffset(2026, 5, 1, 9, 0, 0, TimeSpan.Zero));
    /// <summary>
    /// Never cleared within a test, so a battle that is settled twice, even by two servers, shows
    /// up as a second entry.
    /// </summary>
    private readonly List<BattleFought> deeds = [];
    private TestServer server = null!;
    private TestClient ann = null!;
    private TestClient ben = null!;

    /// <summary>
    /// Looked up at each use, because a restart brings a new world and a kept reference would be to
    /// the old one.
    /// </summary>
    private World World => server.Game.World;

    public async ValueTask InitializeAsync()
    {
        // The tables are copied in after the start, and the restart that follows makes the server
        // run with them and with the test's clock and seed.
        server = await TestServer.StartAsync();
        foreach (var table in Directory.GetFiles(Path.Combine(TestServer.BuiltContent, "tables")))
            server.AddContent($"tables/{Path.GetFileName(table)}", await File.ReadAllBytesAsync(table));
        await RestartAsync();
        (ann, ben) = (await TestClient.PrepareAsync(server, "Ann"), await TestClient.PrepareAsync(server, "Ben"));
    }

    public ValueTask DisposeAsync() => server.DisposeAsync();

    [Fact]
    public async Task A_server_that_ends_at_any_step_offers_it_again_on_the_same_board_and_pays_once()
    {
        var crystals = Read(ann, player => player.FreeCrystal);
        var (fighter, room, step) = await BeginSoloAsync();
        // Always the state before the current step, while the view taken inside the loop is the
        // state after it. A game that returns needs the former, as it is going to play the step
        // again.
        var board = fighter.View;
        while (CodeOf(step) != ActionCode.BattleResult)
        {
            var after = fighter.View;
            // The server ends after it has sent the step and before anybody has answered it, once
            // for each step of the battle.
            await RestartAsync(fighter);
            Assert.Equal((room, 1), await CurrentAsync(ann));
            await ann.CallAsync("room/reconnect", new { room_id = room, instant_reconnect = 0 });
            fighter = await JoinAsync(server, ann, room);
            var resume = await fighter.NextAsync(ActionCode.Reconnect);

            // Exactly one message is repeated, and it equals the unanswered step but for its
            // history and the id of the step before.
            Assert.Equal(Essence(step), Essence(Assert.Single(resume["last_response"]!.AsArray())!));

            // The player's own placing was on their screen before it was shown to both, but those whom it revives rise only then.
            var fallen = board.Own.Units.Where(unit => unit.Hp == 0).Select(unit => unit.CardIndex).ToList();
            // When placings are revealed, the player's own units come from the later state, with
            // those that were fallen set back to 0 HP. For other steps the earlier board counts as
            // it is.
            var shown = CodeOf(step) == ActionCode.InvokePlacing ? Units(after.Own).Select(unit => fallen.Contains(unit.Card) ? unit with { Hp = 0 } : unit) : Units(board.Own);
            // Ann is "1" in the messages, and the computer that she fights is "-1".
            Assert.Equal(shown, Units(resume["players"]!["1"]!));
            Assert.Equal(Units(board.Other), Units(resume["players"]!["-1"]!));
            await fighter.AnswerAsync(step);
            (board, step) = (after, await fighter.NextAsync());
        }

        // Restarting and giving up after the result must change nothing: the win, the 50 crystals
        // and the 30 experience are booked once.
        await RestartAsync(fighter);
        await ann.CallAsync("room/giveup");
        Assert.Equal((null, 0), await CurrentAsync(ann));
        Assert.Equal(1, (int)step["battle_result"]!["1"]!["result"]!);
        Assert.Equal((crystals + 50, 30), Read(ann, player => (player.FreeCrystal, player.Exp)));
        Assert.Equal(1, Read(ann, player => World.Documents.Load<DeckList>(player.Id).Find(1)!.Wins));
        // One deed after dozens of possible settlements shows that replaying a stored battle does
        // not settle it again.
        Assert.True(Assert.Single(deeds).IsFirstClear);
        Assert.True((bool)(await ann.CallAsync("free_battle_solo/index"))["freeBattles"]![0]!["clear"]!);
        Assert.Empty(server.Log);
    }

    [Fact]
    public async Task Wrong_answers_change_nothing_and_an_impossible_choice_does_not_stop_the_battle()
    {
        var (fighter, room, step) = await BeginSoloAsync();
        var id = IdOf(step);
        // Ben has no seat in this room, so both his socket and his request to reconnect are
        // refused.
        using var stranger = await JoinAsync(server, ben, room);
        Assert.False(stranger.IsAdmitted);
        Assert.NotEqual(0, (int)(await ben.AnswerAsync("room/reconnect", new { room_id = room }))["result"]!);

        // Each of these is passed over for a reason of its own: an old transaction, an answer that
        // does not fit the step, another user, another room, an unknown emote, a code written as
        // text and a payload that is no object.
        await fighter.SendAsync(ActionCode.TargetPlacing, transaction: id - 1);
        await fighter.SendAsync(ActionCode.UnitAction, new { action_select = new { skill_id = 4 } }, id);
        await fighter.SendAsync(ActionCode.TargetPlacing, new { user_id = -1 }, id);
        await fighter.SendAsync(ActionCode.GiveUp, new { room_id = room + 1 });
        await fighter.SendAsync(ActionCode.Emote, new { emote_id = 99 });
        await fighter.SendAsIsAsync(new { action_code = "3" });
        await fighter.SendAsIsAsync(7);
        Assert.Empty(await fighter.DrainAsync());

        // The right answer to the right step, but with impossible wishes. It is brought down to
        // what is allowed rather than refused: element 0 ends at level 6 with 0 SP left, and no
        // card leaves the hand of 25.
        var greedy = new { element_levels = new Dictionary<int, int> { [0] = 99, [1] = -5 }, set_card_index = 400, revival_cards = new[] { new { card_index = 0, send_cemetery_index = -1 } } };
        await fighter.SendAsync(ActionCode.TargetPlacing, greedy, id);
        // A second answer to the same transaction comes too late. Card 0 would be a fair choice,
        // yet the hand still counts 25 afterwards.
        await fighter.SendAsync(ActionCode.TargetPlacing, new { set_card_index = 0 }, id);
        step = await fighter.NextAsync(ActionCode.InvokePlacing);
        Assert.Equal((0, 25), (fighter.View.Own.Sp, fighter.View.Own.Hand.Count));
        Assert.Equal([6, 0, 0, 0], fighter.View.Own.Elements);

        // From here on every choice is unreadable.
        var nonsense = new { element_levels = "x", action_select = 1, skill_target = new[] { 1, 2 } };
        // An unreadable choice still counts as an answer, so the battle moves on with every step
        // and ends in a loss instead of hanging.
        for (; CodeOf(step) != ActionCode.BattleResult; step = await fighter.NextAsync())
            await fighter.SendAsync(AnswerTo(step), nonsense, IdOf(step));
        Assert.Equal(BattleResult.Lose, Assert.Single(deeds).Result);
        Assert.DoesNotContain(server.Log, line => !line.StartsWith("Room "));
        fighter.Dispose();
    }

    [Theory]
    [InlineData("message")]
    [InlineData("room/giveup")]
    [InlineData("room/scenario/102")]
    public async Task However_a_battle_is_given_up_it_is_lost_once_and_its_room_is_gone(string way)
    {
        var (fighter, room, _) = await BeginSoloAsync();
        // Done twice, since the second time must not book another loss. The cast gives both
        // branches a common type, as one sends a message and the other makes a call.
        for (var i = 0; i < 2; i++)
            await (way == "message" ? fighter.SendAsync(ActionCode.GiveUp) : (Task)ann.CallAsync(way));

        var result = (await fighter.NextAsync(ActionCode.BattleResult))["battle_result"]!["1"]!;
        // Result 2 is a loss and reason 1 says that it was given up; no experience is gained.
        Assert.Equal((2, 1, 0), ((int)result["result"]!, (int)result["reason"]!, (int)result["experience"]!["increment"]!));
        Assert.Single(deeds);
        Assert.Null(World.Database.Run(() => World.Rooms.FindMatch(room)));
        // This holds for the third way too, where another scenario has just been opened: a room
        // whose battle has not begun is not reported as current.
        Assert.Equal((null, 0), await CurrentAsync(ann));
        fighter.Dispose();
    }

    [Fact]
    public async Task A_settlement_that_fails_books_nothing_and_the_battle_is_offered_again()
    {
        var (fighter, room, step) = await BeginSoloAsync();
        // An exception from a listener stands in for a disk that fails while the result is being
        // booked.
        World.Deeds.Done += Fail;
        Assert.False(await fighter.SendAsync(ActionCode.GiveUp));
        // The player is told to load the battle anew and gets no result, because none has been
        // stored.
        Assert.Equal([ActionCode.RequestRerendering], (await fighter.DrainAsync()).Select(CodeOf));
        World.Deeds.Done -= Fail;

        using var again = await JoinAsync(server, ann, room);
        // The step offered after the failure is the one that was open before giving up, and the
        // deck has no loss on its record.
        Assert.Equal(IdOf(step), IdOf((await again.NextAsync(ActionCode.Reconnect))["last_response"]![0]!));
        Assert.Equal(0, Read(ann, player => World.Documents.Load<DeckList>(player.Id).Find(1)!.Losses));
        fighter.Dispose();

        static void Fail(Player player, Deed deed) => throw new IOException("The disk is full.");
    }

    [Theory]
    [InlineData("skill", "/e1101/10", "/e1101/11")]
    [InlineData("dialogue", "\"dialogue_id\":1101,", "\"dialogue_id\":2101,")]
    public async Task A_battle_of_other_tables_is_told_as_ended_once(string table, string before, string after)
    {
        var (fighter, room, _) = await BeginSoloAsync();
        var rows = await File.ReadAllTextAsync(Path.Combine(server.Content, "tables", $"{table}.json"));
        // A stored battle is replayed from its choices, which needs the tables that it was fought
        // with. One changed skill or dialogue is enough to make it unplayable.
        server.AddContent($"tables/{table}.json", System.Text.Encoding.UTF8.GetBytes(rows.Replace(before, after)));
        await RestartAsync(fighter);

        Assert.NotEqual(0, (int)(await ann.AnswerAsync("room/reconnect", new { room_id = room }))["result"]!);
        // Status 2 reports the battle as ended. Reading it uses it up, so the next call finds
        // nothing, and a new room can be opened.
        Assert.Equal((room, 2), await CurrentAsync(ann));
        Assert.Equal((null, 0), await CurrentAsync(ann));
        Assert.True((long)(await ann.CallAsync($"room/scenario/{Novice}"))["room_id"]! > room);
    }

    [Theory]
    [InlineData("update battles set match = replace(match, 'seats', 'chairs')", true)]
    [InlineData("update battles set match = replace(match, 'seats', 'chairs')", false)]
    [InlineData("update battle_choices set choice = '{\"do\":\"dance\"}'", true)]
    [InlineData("update battle_choices set choice = '{\"do\":\"dance\"}'", false)]
    public async Task A_battle_that_an_older_server_has_written_in_another_form_bars_no_other(string form, bool isAskedFor)
    {
        // Two battles are stored, one given up and one still open, so the history and the current
        // room each meet a record that cannot be read.
        var (lost, _, _) = await BeginSoloAsync();
        await ann.CallAsync("room/giveup");
        var (fighter, room, _) = await BeginSoloAsync();
        // The statement has no condition and so spoils every stored row, not just that of the open
        // battle.
        World.Database.Execute(form);
        await RestartAsync(lost, fighter);

        await ann.CallAsync("battle_history/index");
        // The player need not ask about the broken battle first: without that, a new room must
        // open just the same.
        if (isAskedFor)
        {
            Assert.Equal((room, 2), await CurrentAsync(ann));
            Assert.Equal((null, 0), await CurrentAsync(ann));
        }

        Assert.True((long)(await ann.CallAsync($"room/scenario/{Novice}"))["room_id"]! > room);
    }

    [Fact]
    public async Task Two_people_fight_a_ranked_battle_that_a_third_replays_step_for_step()
    {
        var (first, second, room) = await BeginVersusAsync();
        // The first player's steps are kept to the end, to be compared with what a spectator sees.
        var steps = new List<JsonNode> { await first.LoadAsync() };
        await second.LoadAsync();
        while (steps[^1] is var step && CodeOf(step) != ActionCode.BattleResult)
        {
            await first.AnswerAsync(step);
            // A step waits for both players: the second hears nothing of the first one's answer,
            // and the first gets a client_status of 1, which means waiting.
            Assert.Empty(await second.DrainAsync());
            Assert.Equal(1, (int)(await first.NextAsync())["client_status"]!);
            // The first player's copy of the step serves the second too, as its id is the same for
            // both; the choice itself comes from the second player's own view.
            await second.AnswerAsync(step);
            steps.Add(await first.NextAsync());
            // The next step names the one before it, so a game can notice if it has missed any.
            Assert.Equal(IdOf(step), (int)(await second.NextAsync())["_status"]!["previous_transaction_id"]!);
        }

        var points = new[] { ann, ben }.Select(one => Read(one, player => World.Documents.Load<Standing>(player.Id).BattlePoint));
        // Sorted, because the test does not care who wins: one has 20 points afterwards and the
        // other 100. The line after it ties each sum to its seat.
        Assert.Equal([20, 100], points.Order());
        Assert.Equal(points, ((string[])["1", "2"]).Select(seat => (int)steps[^1]["battle_result"]![seat]!["ranking"]!["battle_point"]!["current"]!));

        await RestartAsync(first, second);
        // The battle is over and the server has been restarted, so the spectator's steps can come
        // only from the stored setup and choices.
        var watched = await WatchAsync(room);
        Assert.Equal(steps.Select(Essence), watched.Select(Essence));

        // Only those who fought are called "You" and "Your opponent".
        var (told, shown) = (steps[^1]["battle_history"]![0]!, watched[^1]["battle_history"]![0]!);
        Assert.Contains("[leader_user_id", (string)told["message"]!["en"]!);
        Assert.Contains("[text_", (string)shown["message"]!["en"]!);
        Assert.Equal(["Ann", "Ben"], shown["replace_text"]!.AsObject().Select(name => (string)name.Value!));
    }

    [Fact]
    public async Task A_placing_stays_hidden_from_the_opponent_who_comes_back_and_is_not_asked_for_twice()
    {
        var (first, second, room) = await BeginVersusAsync();
        var step = await first.LoadAsync();
        await second.LoadAsync();
        // Ann places and Ben does not, so the restart finds half a turn that has to be kept
        // secret.
        await first.AnswerAsync(step);
        await RestartAsync(first, second);

        using var bens = await JoinAsync(server, ben, room, 2);
        var seen = (await bens.NextAsync(ActionCode.Reconnect))["players"]!["1"]!;
        // Ann has not joined again yet and is shown as offline, the one difference from the first
        // step that is allowed. Anything else would give her placing away.
        seen["online"] = true;
        Assert.Equal(step["players"]!["1"]!.ToJsonString(), seen.ToJsonString());
        using var anns = await JoinAsync(server, ann, room);
        var resume = await anns.NextAsync(ActionCode.Reconnect);
        // Ann gets the step again and after it the message that she has to wait, so her game does
        // not ask for a second placing.
        Assert.Equal([0, 1], resume["last_response"]!.AsArray().Select(message => (int)message!["client_status"]!));
        var own = resume["players"]!["1"]!;
        // Her own view does show the card that she has set, unlike Ben's.
        Assert.Single(own["deck"]!["cards"]!.AsArray(), card => (int)card!["condition"]! == (int)Zone.Slot);
        await bens.AnswerAsync(step);
        var placed = (await anns.NextAsync(ActionCode.InvokePlacing))["placing_result"]!["1"]!;
        // The placing made before the restart is the one carried out, with the SP that she was
        // shown on her return.
        Assert.Equal((true, (int)own["sp"]!), ((bool)placed["placing"]!, (int)placed["sp"]!));
    }

    [Fact]
    public async Task Time_runs_out_for_a_choice_and_then_for_a_player_who_stays_away()
    {
        var (first, second, room) = await BeginVersusAsync();
        await first.AnswerAsync(await first.LoadAsync());
        await second.LoadAsync();
        // Takes the message about waiting out of the inbox, so that what is found afterwards was
        // caused by the clock.
        await first.DrainAsync();
        // A choice has 70 seconds: nothing happens after 69, and one more places nothing for Ben.
        clock.Advance(TimeSpan.FromSeconds(69));
        Assert.Empty(await first.DrainAsync());
        clock.Advance(TimeSpan.FromSeconds(1));
        var placed = await first.NextAsync(ActionCode.InvokePlacing);
        Assert.False((bool)placed["placing_result"]!["2"]!["placing"]!);
        await first.AnswerAsync(placed);

        // A game that does not even show a step has lost the thread.
        Assert.DoesNotContain(await second.DrainAsync(), message => CodeOf(message) == ActionCode.RequestRerendering);
        // Ann has answered this step and Ben has not, so after 30 seconds his game alone is told
        // to draw the battle anew.
        clock.Advance(TimeSpan.FromSeconds(30));
        await second.NextAsync(ActionCode.RequestRerendering);

        // Closing the socket is reported to the opponent, and the next heartbeat shows seat 2 as
        // offline.
        second.Dispose();
        await first.NextAsync(ActionCode.Disconnect);
        await first.SendAsync(ActionCode.CheckHeartbeat);
        Assert.False((bool)(await first.NextAsync(ActionCode.CheckHeartbeat))["player_online"]!["2"]!);
        // After 90 seconds away the battle is lost. Ann gets result 1 with reason 2, which tells
        // staying away from giving up.
        clock.Advance(TimeSpan.FromSeconds(90));

        var result = (await first.NextAsync(ActionCode.BattleResult))["battle_result"]!["1"]!;
        Assert.Equal((1, 2), ((int)result["result"]!, (int)result["reason"]!));

        // Who comes back too late reads what has happened, once.
        var missed = await ben.AnswerAsync("room/current");
        Assert.Equal((room, 2), ((long)missed["payload"]!["room_id"]!, (int)missed["payload"]!["battle_status"]!));
        Assert.Equal("You stayed away for too long.\nYou have lost.\nYour rank stays as it is.", (string?)missed["error_message"]);
        Assert.Equal((null, 0), await CurrentAsync(ben));
        // Each of the two players has a deed of their own for the one battle.
        Assert.Equal(2, deeds.Count);
        first.Dispose();
    }

    [Fact]
    public async Task A_player_who_keeps_coming_back_without_answering_loses()
    {
        var (first, second, room) = await BeginVersusAsync();
        await first.AnswerAsync(await first.LoadAsync());
        await second.LoadAsync();
        // Each wait of 60 seconds is shorter than the 70 that a choice may take, and Ben is back
        // after each. The time adds up nevertheless: 4 times 60 is 240, and one second more loses
        // him the battle.
        for (var returns = 0; returns < 4; returns++)
        {
            clock.Advance(TimeSpan.FromSeconds(60));
            Assert.DoesNotContain(await first.DrainAsync(), message => CodeOf(message) is ActionCode.InvokePlacing or ActionCode.BattleResult);
            second.Dispose();
            second = await JoinAsync(server, ben, room, 2);
            await second.NextAsync(ActionCode.Reconnect);
        }

        clock.Advance(TimeSpan.FromSeconds(1));
        Assert.Equal(1, (int)(await first.NextAsync(ActionCode.BattleResult))["battle_result"]!["1"]!["result"]!);
        first.Dispose();
        second.Dispose();
    }

    [Fact]
    public async Task A_host_turns_one_guest_away_and_fights_the_next()
    {
        // The room is opened with the host's seat alone, so the other one can be filled, emptied
        // and filled again.
        var lobby = Read(ann, host => World.Rooms.Open(BattleType.VersusPrivate, [Seat.Of(0, host)]));
        using var host = await JoinAsync(server, ann, lobby.Match.Id);
        Assert.Equal(1, (int)(await host.NextAsync(ActionCode.RoomWait))["client_status"]!);

        // allow_join 1 turns the guest away and 0 lets the battle begin. The refusal comes first
        // because the room must survive it.
        foreach (var (allowance, code) in new[] { (1, ActionCode.ReturnRoomJoin), (0, ActionCode.GameStart) })
        {
            // Ben is seated anew in each round, as being turned away has cost him his seat; his
            // socket is closed when the round ends.
            World.Database.Run(() => lobby.Seat(Seat.Of(1, World.Players.FindByOpenId(ben.OpenId)!)));
            using var guest = await JoinAsync(server, ben, lobby.Match.Id, 2);
            // Tells the host that a guest is there to be decided upon.
            Assert.Equal(1, (int)(await host.NextAsync(ActionCode.RoomWait))["allow_select"]!);
            await guest.ChooseDeckAsync();
            await host.SendAsync(ActionCode.GameStart, new { deck_id = 1, allow_join = allowance });
            Assert.Equal(code, CodeOf((await guest.DrainAsync())[^1]));
            Assert.Equal(code, CodeOf(await host.NextAsync()));
        }
    }

    [Fact]
    public async Task Two_computer_players_need_nobody_to_fight_a_battle_that_can_be_watched()
    {
        var room = World.Database.Run(() =>
        {
            // Both seats get a deck and a computer level at once, so the battle needs no socket
            // and nobody to choose for them.
            var seats = World.Residents.All().Take(2).Select((one, side) => Seat.Of(side, one).WithDeck(World.Documents.Load<DeckList>(one.Id).Decks[0], World.Tables).PlayedAt(2));
            var match = World.Rooms.Arrange(BattleType.VersusFree, [.. seats]);
            World.Rooms.Begin(match, []);
            return match.Id;
        });

        // Watching goes on until the result, so reaching this line already shows that the battle
        // has been played to its end.
        Assert.Equal(ActionCode.BattleResult, CodeOf((await WatchAsync(room))[^1]));
        Assert.Empty(server.Log);
    }

    /// <summary>A message without what depends on when and to whom it is sent.</summary>
    private static string Essence(JsonNode message)
    {
        // Works on a copy, because the history that is removed here is read from the same messages
        // later on.
        var copy = message.DeepClone().AsObject();
        copy.Remove("battle_history");
        copy["_status"]!.AsObject().Remove("previous_transaction_id");
        return copy.ToJsonString();
    }

    private static IEnumerable<(int Tile, int Card, int Hp)> Units(SideView side) => side.Units.Select(unit => (unit.Tile, unit.CardIndex, unit.Hp));

    /// <summary>
    /// A tile holds the index of a card or null, and the HP are found with that card in the deck.
    /// The result has the same form as for a view, so both can be compared as sequences.
    /// </summary>
    private static IEnumerable<(int Tile, int Card, int Hp)> Units(JsonNode player) =>
        from tile in player["field_position"]!.AsObject()
        where tile.Value is not null
        select (int.Parse(tile.Key), (int)tile.Value!, (int)player["deck"]!["cards"]![(int)tile.Value!]!["status"]!["turn"]!["hp"]!);

    /// <summary>
    /// Runs inside the database and hands out just what the function picks, so a test reads the
    /// stored state and not a client's idea of it.
    /// </summary>
    private T Read<T>(TestClient client, Func<Player, T> read) => World.Database.Run(() => read(World.Players.FindByOpenId(client.OpenId)!));

    /// <summary>
    /// Null with 0 means no battle, 1 one that goes on and 2 one that has ended. Asking is not
    /// without effect: an ended battle is reported a single time.
    /// </summary>
    private static async Task<(long?, int)> CurrentAsync(TestClient client)
    {
        var current = await client.CallAsync("room/current");
        return ((long?)current["room_id"], (int)current["battle_status"]!);
    }

    /// <summary>The server writes nothing as it ends, so this is as good as a kill.</summary>
    private async Task RestartAsync(params Fighter[] fighters)
    {
        // The same seed each time makes the dice repeatable, and the same clock lets time go on
        // from where it stood.
        await server.RestartAsync(options => options with { Time = clock, Seed = 1 });
        // The sockets are closed after the restart, so the old server never sees the players leave
        // and cannot react to it.
        Array.ForEach(fighters, fighter => fighter.Dispose());
        // Listeners are lost with the old world, so this must be done after every restart or later
        // battles would go uncounted.
        World.Deeds.Done += (_, deed) => deeds.AddRange(deed is BattleFought fought ? [fought] : []);
    }

    /// <summary>
    /// Gives the battle with its first step received and not yet answered.
    /// </summary>
    private async Task<(Fighter Fighter, long Room, JsonNode Step)> BeginSoloAsync()
    {
        var room = (long)(await ann.CallAsync($"room/scenario/{Novice}"))["room_id"]!;
        var fighter = await JoinAsync(server, ann, room);
        await fighter.ChooseDeckAsync();
        return (fighter, room, await fighter.LoadAsync());
    }

    /// <summary>
    /// Both decks are chosen, so the battle has begun, but neither player has loaded it: tests call
    /// LoadAsync for each, which passes over the messages before the first step.
    /// </summary>
    private async Task<(Fighter First, Fighter Second, long Room)> BeginVersusAsync()
    {
        // The seats are filled directly, without a search for opponents. Ann has seat 0 and number
        // 1, Ben seat 1 and number 2.
        var room = Read(ann, one => World.Rooms.Open(BattleType.VersusRate, [Seat.Of(0, one), Read(ben, other => Seat.Of(1, other))]).Match.Id);
        var (first, second) = (await JoinAsync(server, ann, room), await JoinAsync(server, ben, room, 2));
        await first.ChooseDeckAsync();
        await second.ChooseDeckAsync();
        return (first, second, room);
    }

    /// <summary>The steps that a spectator is sent, up to the result.</summary>
    private async Task<List<JsonNode>> WatchAsync(long room)
    {
        var cleo = await TestClient.PrepareAsync(server, "Cleo");
        // The topic of a watcher is joined after admission to the room, so the order of these two
        // calls matters.
        Assert.True(Read(cleo, player => World.Rooms.Spectators.TryAdmit(player.Id, room, 0)));
        using var watcher = await JoinAsync(server, cleo, room, topic: $"watcher:{cleo.OpenId}");
        await watcher.SendAsync(ActionCode.WatchingInitialResponse);
        var seen = new List<JsonNode> { await watcher.NextAsync(ActionCode.GameStart) };
        while (CodeOf(seen[^1]) != ActionCode.BattleResult)
        {
            // A spectator asks for each step with the id of the last one seen. While the next is
            // pending nothing is added, so the same id is sent again.
            await watcher.SendAsync(ActionCode.WatchingNextResponse, transaction: IdOf(seen[^1]));
            if (await watcher.NextAsync() is var message && CodeOf(message) != ActionCode.WatchingPending)
                seen.Add(message);
        }

        // The first two messages come before the first placing. Without them the list begins where
        // LoadAsync does, so it can be compared with a player's steps one by one.
        return seen[2..];
    }
}
