/*
 * Plays scripted battles in the real scene and checks what the client shows and what it answers to
 * the server. A test builds a ScriptedBattle from a setup text and a list of messages, enters it
 * through BattleGame, taps or waits, and then reads script.Answers and the board. The static
 * properties look at whichever battle is running at that moment, so a handler on Battle.StepEnded
 * has to be attached again after each Enter or Watch. UnitsOf and ZonesOf turn the board into
 * short texts that can be compared, and the Choose helpers build on one another.
 */
using System.Text.Json;
using Brannock.Relay;
using Brannock.ScreenManagement;
using Engine;
using Game.Battle;
using Game.Cards;
using Game.Events;
using Requests;
using Server.Battle;
using Xunit;
using static Client.Tests.BattleGame;
using static Client.Tests.Script;

namespace Client.Tests;

/// <summary>What the rules never send, and what no player does on purpose: scripted battles in the real scene.</summary>
[Trait("Kind", "Long")]
public sealed class BattleTests : IDisposable
{
    /// <summary>The player's hand is 0 to 3, where 3 is a spell, and 4 stands on the field. The opponent holds 0 and 1, and has 2 and 3 on the field.</summary>
    private const string Field = """
        { "first": { "cards": [3, 3, 5, 35], "shields": [1, 1], "field": [{ "tile": 1, "card": 5, "hp": 10 }] },
          "second": { "cards": [3, 41], "shields": [1, 1, 1], "field": [{ "tile": 1, "card": 3, "hp": 40 }, { "tile": 2, "card": 5, "hp": 40 }] } }
        """;

    /// <summary>Card 2 lies fallen on tile 1 with its copy 0 in the hand, and card 3 waits for its summon.</summary>
    private const string Choices = """
        { "first": { "cards": [3, 5], "shields": [1], "sp": 20, "field": [{ "tile": 1, "card": 3, "hp": 0 }], "waiting": 6 }, "second": { "shields": [1] } }
        """;

    /// <summary>
    /// The numbers of the field cards follow those of the hand: four cards in the hand take 0 to 3,
    /// so the unit on the field is 4. This holds for Field, not for Choices.
    /// </summary>
    private const int Actor = 4;

    private readonly BattleGame game = new();

    private static PlayerArea OwnArea => Battle.BattleArea.MyArea;

    private static PlayerArea OtherArea => Battle.BattleArea.OpponentArea;

    private static IBattlePlayer Opponent => Battle.Players.Opponent;

    private static string Units => UnitsOf(OtherArea);

    /// <summary>
    /// Looks up whoever stands on the opponent's tile 1 at the time of the call. That is card 2 at
    /// first and card 3 once a later effect has put it there; with an empty tile the access throws.
    /// </summary>
    private static IUnit First => OtherArea.GetSquare(1)!.Unit!;

    private static ScreenBase? Question => ScreenManager.Main!.DialogScreenManager!.ActiveScreen;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_kind_of_effect_leaves_the_board_as_the_server_says_also_for_a_spectator()
    {
        // The names matter, not just the values: an anonymous object takes its property names from
        // the variables it is given, and these become the fields of the message.
        const int user_id = Other, field_position = 1;
        // The steps build on one another, so their order counts. A maximum of 28 pulls HP 30 down
        // to 28, while raising it from 20 to 60 leaves HP at 20. Further down, card 2 goes to tile
        // 5, which gives "2:3 5:2"; sending it back to tile 2 swaps the two units to "2:2 5:3".
        // With condition 4, card 3 does not get the occupied tile 2 but lands in the cemetery,
        // which reads "0 1|3|".
        var owner = Owner(Actor);
        (BattleMessage Message, Func<object> Read, object Expected)[] steps =
        [
            (Aim(Actor, 0), () => Units, "1:2 2:3"),
            (Effect(owner, 1, new { user_id, field_position, hp = 30 }, new { user_id, field_position = 2, hp = 25 }), () => (First.Hp, OtherArea.GetSquare(2)!.Unit!.Hp), (30, 25)),
            (Effect(owner, 2, new { user_id, field_position, substitute_max_hp = 28 }), () => (First.Hp, First.MaxHp), (28, 28)),
            (Effect(owner, 3, new { user_id, field_position, subtract_max_hp = 8, max_hp = 20 }), () => (First.Hp, First.MaxHp), (20, 20)),
            (Effect(owner, 4, new { user_id, field_position, param_name = "at", add_value = 1, value = 77 }), () => First.Atk, 77),
            (Effect(owner, 5, new { user_id, field_position, param_name = "max_hp", value = 60 }), () => (First.Hp, First.MaxHp), (20, 60)),
            (Effect(owner, 6, new { user_id, field_position, param_name = "rng", subtract_value = 2, value = 0 }), () => First.Range, 0),
            (Effect(owner, 7, new { user_id, field_position }), () => First.IsActionEnd, true),
            (Effect(owner, 8, new { user_id, field_position }), () => First.IsActionEnd, false),
            (Effect(owner, 10, new { user_id, field_position, max_hp = 99, hp = 90, at = 9, df = 8, agi = 4, rng = 3 }), Values, (90, 99, 9, 8, 4, 3, true)),
            (Effect(owner, 11, new { user_id, field_position, max_hp = 50, hp = 45, at = 5, df = 4, agi = 2, rng = 1 }), Values, (45, 50, 5, 4, 2, 1, false)),
            (Effect(owner, 12, new { user_id, field_position, effect = 1 }, new { user_id, field_position, effect = 3 }), Flags, (true, false, true)),
            (Effect(owner, 13, new { user_id, field_position, effect = 1 }), Flags, (false, false, true)),
            (Effect(owner, 1, new { user_id, field_position, hp = 0 }), () => First.IsDead(), true),
            (EndCheck(1), Flags, (false, false, false)),
            (Effect(owner, 9, new { user_id, field_position }), () => First.Hp == First.Master.Hp, true),
            (Effect(owner, 14, new { user_id, field_position, new_position = 5, card_index = 2 }), () => Units, "2:3 5:2"),
            (Effect(owner, 15, new { user_id, field_position = 5, new_position = 2, card_index = 2, condition = 3 }), () => Units, "2:2 5:3"),
            (Effect(owner, 15, new { user_id, field_position = 5, new_position = 2, card_index = 3, condition = 4 }), () => (Units, Zones()), ("2:2", "0 1|3|")),
            (Effect(owner, 16, new { user_id, card_index = 3, new_position = 1 }), () => (Units, Zones(), First.Hp == First.Master.Hp), ("1:3 2:2", "0 1||", true)),
            (Effect(owner, 17, new { user_id, card_index = 0, new_position = 2, condition = 4 }), () => (Units, Zones()), ("1:3 2:0", "1|2|")),
            (Effect(owner, 18, new { user_id, field_position = 2, condition = 1 }), () => (Units, Zones()), ("1:3", "0 1|2|")),
            (Effect(owner, 19, new { user_id, card_index = 0, condition = 5 }, new { user_id, card_index = 2, condition = 1 }), Zones, "1 2||0"),
            (Effect(owner, 20, new { user_id, param_name = "sp", value = 11 }), () => Opponent.SP.Value, 11),
            (Effect(owner, 21, new { user_id, param_name = "element_level", sub_param = 2, value = 7 }), () => Opponent.GetElement(Element.Fire)!.TotalPoints, 7),
            (Effect(owner, 22, new { user_id, param_name = "next_sp", value = 1 }), () => Opponent.SP.Value, 11),
            (Effect(owner, 23, new { user_id, param_name = "variable", value = 2 }), () => Opponent.SP.Value, 11),
            (Effect(Owner(Actor, sp: 2), 24, new { user_id, param_name = "sp", value = 5 }), () => (Opponent.SP.Value, Battle.Players.Self.SP.Value), (5, 2)),
            (Effect(owner, 25, new { user_id, value = 2 }), () => Battle.Environment.Value, BattleEnvironment.Night),
            (Effect(owner, 26, new { user_id, card_index = 1 }), () => Opponent.CurrentDeck.Cards[1]!.IsLock, true),
            (Effect(owner, 27, new { user_id, card_index = 1 }), () => Opponent.CurrentDeck.Cards[1]!.IsLock, false),
            (Effect(owner, 28, new { user_id, position = 2, total_life = 4, life = 1 }), Lives, "4: 0 1 2"),
            (Effect(owner, 28, new Dictionary<string, int?> { ["user_id"] = user_id, ["position"] = null, ["total_life"] = 0 }), Lives, "0: 0 0 0"),
        ];
        var script = new ScriptedBattle([Join, .. steps.Select(step => step.Message)]) { Setup = Field };
        var expected = steps.Select(step => step.Expected).ToList();

        game.Enter(script);
        // Follow needs the running battle and so comes after Enter, which returns before the first
        // effect has ended. Join adds neither a value nor an answer: both counts equal the number
        // of steps without it.
        var seen = Follow();
        game.Await(() => script.IsOver);
        Assert.Equal(expected, seen);
        Assert.Equal(steps.Length, script.Answers.Count);

        // The same battle is seen again as a spectator and must show the same values. Its
        // BattleManager is a new one, so Follow attaches again and counts from the first step.
        game.Watch();
        seen = Follow();

        // The lost connection is back while a step still plays.
        game.Await(() => Battle.CurrentStep is SkillInvokeStep { IsEnd: false });
        BattleConnectManager.Channel!.AddReceiveMassge(RelayMessage.Create("""{"payload":{"_status":{"action_code":2000}}}"""));
        game.Await(() => seen.Count == 3);
        game.Run(0.1);
        game.Tap(Battle.Watching.PlayAndPauseButton);
        // A step that is under way when the pause begins may still end, so one more value is
        // allowed in these ten seconds, but not two.
        var atPause = seen.Count;
        game.Run(10);
        Assert.InRange(seen.Count, atPause, atPause + 1);
        Assert.Equal((true, false, false), (Hud.WatchingPauseDisplay.IsActive, Hud.SelfConnecintg.IsActive, Hud.EffectWaitDisplay.IsActive));
        game.Tap(Battle.Watching.PlayAndPauseButton);
        game.Tap(Battle.Watching.DisabledMultiplyPlayButton);
        game.Await(() => seen.Count == steps.Length);
        Assert.Equal(expected, seen);
        Assert.Empty(game.TakeErrors());

        List<object> Follow()
        {
            var values = new List<object>();
            // The number of values so far is the index of the step that has just ended. It is read
            // at once, because later steps change the same units; one step too many would run past
            // the array and throw.
            Battle.StepEnded += _ => values.Add(steps[values.Count].Read());
            return values;
        }

        static object Values() => (First.Hp, First.MaxHp, First.Atk, First.Def, First.Agi, First.Range, First.IsRankedUp);

        static object Flags() => (First.IsInvalidAttack, First.IsAwake, First.IsInvalidSkill);

        static object Lives() => $"{Opponent.Life.Value}: {string.Join(' ', OtherArea.ShieldHandler.All.Select(shield => shield.Life.Value))}";

        static string Zones() => ZonesOf(Opponent);
    }

    [Fact]
    public void A_message_that_does_not_fit_the_field_is_still_answered()
    {
        // Field has no card 20, and the steps below also name a tile 9, a player 77 and a card 99.
        // Each step must still end and send the answer that its message asks for, because the
        // script is over only when all have gone through.
        var nobody = Owner(20);
        BattleMessage[] steps =
        [
            Action(20, 999),
            Aim(20, 0),
            Effect(nobody, 1, new { user_id = Other, field_position = 9, hp = 1 }, new { user_id = 77 }),
            Effect(nobody, 16, new { user_id = Other, card_index = 99, new_position = 0 }),
            Effect(nobody, 18, new { user_id = Other, field_position = 1, condition = 3 }),
            Effect(nobody, 21, new { user_id = Other, param_name = "life", value = 1 }),
            new(1016, "SkillEndCheckStep", new { owner = nobody }) { Answer = 16 },
            new(1015, "DialogueStep") { Answer = 15 },
            new(1014, "TurnEndStep", new { turn_end = new { goto_cemetery = new Dictionary<int, int> { [Own] = 0 } } }) { Answer = 19 },
            Vanish(Own, 0),
            new(1003, "SendCemeteryStep", new { send_cemetery_result = new { user_id = Own, user_card_index = 0 } }) { NextPhase = "ProcessDeadPhase", Answer = 5 },
        ];
        var script = new ScriptedBattle([Join, .. steps]) { Setup = Field };
        game.Enter(script);
        game.Await(() => script.IsOver);
        Assert.Equal(steps.Select(step => step.Answer), script.Answers.Select(answer => (int?)answer.GetProperty("action_code").GetInt32()));
        // None of the steps may have moved a card: both units of the opponent keep their tiles and
        // the player's hand is whole. Error lines are allowed here, as long as they do not report
        // an exception.
        Assert.Equal(("1:2 2:3", "0 1 2 3||"), (Units, ZonesOf(Battle.Players.Self)));
        Assert.DoesNotContain(game.TakeErrors(), error => error.Contains("Exception"));
    }

    [Fact]
    public void Opened_cards_wait_collide_or_vanish()
    {
        // Two cards that collide both go to the cemetery. Then the player's card 3 waits in the
        // placing area while the opponent's card 1 goes the way of the first; Vanish takes card 3
        // out of the waiting place into the vanished cards, and card 1 can wait there next.
        var script = new ScriptedBattle([
            Join,
            Open(),
            Open((Own, 0, BattingType.Batting), (Other, 0, BattingType.Batting)),
            Open((Own, 3, BattingType.None), (Other, 1, BattingType.NamedBatting)),
            Vanish(Own, 3),
            Open((Own, 1, BattingType.None)),
        ])
        { Setup = Field };
        game.Enter(script);
        var seen = new List<string>();
        // Hand, cemetery and vanished cards are followed in brackets by the card that waits to be
        // placed. An empty place gives null, which prints as nothing between the brackets.
        Battle.StepEnded += _ => seen.Add($"{ZonesOf(Battle.Players.Self)} [{OwnArea.PlacingArea.PlacingUnit?.Index}], {ZonesOf(Opponent)} [{OtherArea.PlacingArea.Card?.Index}]");
        game.Await(() => script.IsOver);
        Assert.Equal(["0 1 2 3|| [], 0 1|| []", "1 2 3|0| [], 1|0| []", "1 2|0| [3], |0 1| []", "1 2|0|3 [], |0 1| []", "2|0|3 [1], |0 1| []"], seen);
        Assert.Empty(game.TakeErrors());
    }

    [Fact]
    public void Whenever_the_time_to_place_runs_out_there_is_one_answer_with_what_was_made_sure_of()
    {
        // What is sent if nothing was chosen: the waiting unit goes to tile 2, no unit is revived,
        // no level is raised and no card is set.
        const string Nothing = "summon 2, revive [], levels 0, card ";

        // At once, under the start display, under each banner, and with the summon's choice open.
        foreach (var seconds in new[] { 1, 2, 4, 5, 6, 7, 12 })
            Assert.Equal(Nothing, Place(seconds, () => { }));

        Assert.Equal("summon 5, revive [2 for 0], levels 0, card ", Place(20, ChooseRevival));
        // The time runs out while the game still asks whether to go on without reviving. The
        // confirmed summon on tile 5 must count, and the open dialog must close by itself.
        Assert.Equal("summon 5, revive [], levels 0, card ", Place(20, () =>
        {
            ChooseSummon();
            game.Tap(Hud.BattleButton.RevivalSet);
            game.Await(() => Question is { IsUsable: true });
        }));
        Assert.Equal("summon 5, revive [2 for 0], levels 2, card ", Place(20, () =>
        {
            ChooseCard();
            // From 20 SP go the price of the revival, 2 for the two levels and 2 for the chosen
            // card. The card was not confirmed, so when the time is up its 2 come back, while
            // revival and levels stay paid, as the next check shows.
            Assert.Equal(20 - OwnArea.GetSquare(1)!.Unit!.RevivalSp - 2 - 2, Battle.Players.Self.SP.Value);
        }));
        Assert.Equal(20 - OwnArea.GetSquare(1)!.Unit!.RevivalSp - 2, Battle.Players.Self.SP.Value);

        // Here the revival is confirmed and the open question concerns the card that was not
        // chosen, so the revival must survive the end of the time.
        Assert.Equal("summon 5, revive [2 for 0], levels 0, card ", Place(20, () =>
        {
            ChooseRevival();
            game.Tap(Hud.BattleButton.RevivalSet);
            game.Tap(Hud.BattleButton.PlacingSet);
            game.Await(() => Question is { IsUsable: true });
        }));
        Assert.Equal("summon 5, revive [2 for 0], levels 2, card 1", Place(20, () =>
        {
            ChooseCard();
            game.Tap(Hud.BattleButton.PlacingSet);
        }));

        // Plays one placing with the given time limit and returns the answer as text. It uses a
        // battle against another player, because the limit does not apply in a free battle. It
        // also checks that nothing of the choice is left on the screen, so every call covers that
        // as well.
        string Place(int seconds, Action play)
        {
            // The limit is set while the dialogue plays.
            var script = new ScriptedBattle([Join, Dialogue, Placing]) { Setup = Choices };
            game.Enter(script, BattleType.VersusFree);
            BattleSettings.Instance!.LimitSecPlacing = seconds;
            var ends = 0;
            Battle.StepEnded += step => ends += step is TargetPlacingStep ? 1 : 0;
            play();
            game.Await(() => script.IsOver);
            // Eight more seconds give a second end of the step, or a dialog that comes late, the
            // chance to show up before the checks.
            game.Run(8);
            Assert.Equal(1, ends);
            Assert.Null(Question);
            Assert.DoesNotContain(Hud.BattleButton.GetComponentsBelow<BattleButton>(), button => button.SceneObject.IsActive);
            Assert.False(Hud.AreaSelectionController.SceneObject.IsActive || OwnArea.SlideWindows.IsShow || OwnArea.PlacingArea.HasUnit);
            Assert.Empty(game.TakeErrors());
            var answer = script.Answers[^1];
            var revivals = answer.GetProperty("revival_cards").EnumerateArray().Select(one => $"{one.GetProperty("card_index")} for {one.GetProperty("send_cemetery_index")}");
            return $"summon {answer.GetProperty("summon_field_position")}, revive [{string.Join(' ', revivals)}], "
                + $"levels {answer.GetProperty("element_levels").GetProperty("0")}, card {answer.GetProperty("set_card_index")}";
        }
    }

    [Fact]
    public void Clicking_on_where_a_choice_was_made_leaves_no_unit_that_could_be_revived()
    {
        var script = new ScriptedBattle([Join, Placing]) { Setup = Choices };
        game.Enter(script);
        game.Await(() => Hud.BattleButton.SummonSet.ActiveSelf);

        // What the waiting unit has cost buys no other card.
        var self = Battle.Players.Self;
        // With 9 points in Light the element is no obstacle, so it must be the single SP that
        // makes every card unselectable. The SP goes back to 20 for the rest of the test.
        self.GetElement(Element.Light)!.UpdateCurrentPoint(9);
        self.SetSP(1);
        Assert.DoesNotContain(OwnArea.SlideWindows.Deck!.Cards, card => card.IsSelectable);
        self.SetSP(20);

        Hud.AreaSelectionController.SquareSelected(5);
        // Ten clicks half a second apart go on after the summon is done and hit what follows it.
        // They may not skip the revival: a question has to be standing at the end, and answering
        // No leads back to the choice, where the fallen unit on tile 1 is still to be had.
        game.ClickOn(Hud.BattleButton.SummonSet, 10);
        Assert.Equal("1:2 5:3", UnitsOf(OwnArea));
        game.Tap(() => Question?.SceneObject.Find("NoButton"));
        Assert.True(Hud.BattleButton.RevivalSet.ActiveSelf);

        // With the unit chosen there is nothing to ask, and without the SP for it nothing to choose.
        Hud.TapTile(OwnArea.GetSquare(1)!);
        game.Tap(Hud.BattleButton.RevivalSet);
        game.Await(() => Hud.BattleButton.PlacingSet.ActiveSelf);
        Assert.Null(Question);

        // Replace finds the exact text, spacing included; if Choices is written differently, it
        // changes nothing and the battle starts with 20 SP. With 0 SP the revival is passed over
        // and the choice of a card comes next.
        game.Enter(new ScriptedBattle([Join, Placing]) { Setup = Choices.Replace("\"sp\": 20", "\"sp\": 0") });
        ChooseSummon();
        game.Await(() => Hud.BattleButton.PlacingSet.ActiveSelf);
        Assert.Empty(game.TakeErrors());
    }

    [Fact]
    public void An_answer_that_the_server_passes_on_ends_no_choice_but_the_one_that_it_stands_for()
    {
        var script = new ScriptedBattle([Join, Placing]) { Setup = Choices };
        game.Enter(script);
        game.Await(() => Hud.BattleButton.SummonSet.ActiveSelf);
        // The opponent's finished placing must leave the player's choice open, while one in the
        // player's own name ends it. The client sends no answer of its own in either case, since
        // the server already has one.
        foreach (var (player, isOpen) in new[] { (Other, true), (Own, false) })
        {
            var answer = new ReceiveData { Battle = new() { NextPhase = "PlacingPhase" } };
            Battle.ReceiveEvent(new BattleEventData(GameBattleEvent.PlayerFinishedPlacing, player, answer, ActionCode.TargetPlacing));
            Assert.Equal((isOpen, !isOpen), (Hud.BattleButton.SummonSet.ActiveSelf, Battle.CurrentStep!.IsEnd));
        }

        Assert.Empty(script.Answers);
        Assert.Empty(game.TakeErrors());
    }

    [Fact]
    public void A_placing_that_the_server_has_not_taken_is_undone()
    {
        var placed = new { placing_result = new Dictionary<int, object> { [Own] = new { sp = 20, summon_result = new { card_index = 3, field_position = 2 } } } };
        // What the server says the player has when the second placing begins: card 0 is back in
        // the hand and the SP stand at 23. This must win over what the client had already moved
        // and paid.
        var hand = new { deck = new { cards = new[] { new { index = 0, condition = 1, status = new { turn = new { } } } } }, sp = 23 };
        var script = new ScriptedBattle([
            Join,
            Placing,
            new(1006, "InvokePlacingStep", placed) { NextPhase = "PlacingPhase", Answer = 6 },
            Placing with { Body = new { players = new Dictionary<int, object> { [Own] = hand } } },
        ])
        { Setup = Choices };
        game.Enter(script);

        ChooseCard();
        game.Tap(Hud.BattleButton.PlacingSet);
        game.Await(() => Hud.BattleButton.RevivalSet.ActiveSelf);

        // The player had chosen tile 5 for the summon, card 0 for the revival and card 1 to set.
        // The server put the unit on tile 2, so it stands there; cards 0 and 1 are in the hand
        // again, the SP are the server's 23, and no card waits to be placed.
        Assert.Equal("1:2 2:3", UnitsOf(OwnArea));
        Assert.Equal(("0 1||", 23, false), (ZonesOf(Battle.Players.Self), Battle.Players.Self.SP.Value, OwnArea.PlacingArea.HasCard));
        Assert.Empty(game.TakeErrors());
    }

    [Theory]
    [InlineData(ActionCode.RoomDataLost)]
    [InlineData(ActionCode.Emote)]
    public void A_battle_whose_first_step_never_comes_leads_to_the_title(ActionCode inItsPlace)
    {
        // There is no Join in this script, so the battle does not finish loading. Connect is used
        // because Enter would wait for that in vain.
        game.Connect(new ScriptedBattle([new((int)inItsPlace, "PlacingStep")]) { Setup = Field });

        game.Tap(() => UIManager.Instance?.FrontDialogManager?.ActiveScreen?.SceneObject.Find("YesButton"));

        game.Await(() => WholeGame.IsOpen("StartScreenTop"));
    }

    [Fact]
    public void Without_a_choice_in_time_a_unit_rests_and_aims_at_what_there_is()
    {
        // The limit for an action is checked from both sides: after 19 seconds there is no answer
        // yet and the countdown is showing, and within three more the client answers with Rest by
        // itself. The aim after it asks for three targets where two tiles are offered, so both are
        // sent.
        var script = new ScriptedBattle([Join, Action(Actor, Attack, Rest), Aim(Actor, 3, 1, 2)]) { Setup = Field };
        game.Enter(script, BattleType.VersusFree);
        game.Run(19);
        Assert.True(script.Answers is [] && Hud.actionSelect.IsOpen && Hud.CountdownEffect.ActiveSelf && Battle.PlayTime.Value <= 1);
        game.Await(() => script.Answers.Count == 1, 3);
        game.Await(() => script.IsOver, 32);
        Assert.Equal(Rest, script.Answers[0].GetProperty("action_select").GetProperty("skill_id").GetInt32());
        Assert.Equal(["1:2", "2:3"], script.Answers[1].GetProperty("skill_target").EnumerateArray().Select(Describe).Order());
        Assert.Empty(game.TakeErrors());

        // Nobody hurries a player who fights the computer.
        script = new ScriptedBattle([Join, Action(Actor, Attack, Rest), Action(Actor, Attack, Rest)]) { Setup = Field };
        game.Enter(script);
        game.Run(40);
        Assert.Empty(script.Answers);

        // A second click does not choose for whoever is asked next.
        game.ClickOn(Hud.actionSelect.Elements.Last().Button, 2);
        // One answer for two clicks: the first chose the action, and the second fell on the next
        // choice without deciding it, which is why that one is still open.
        Assert.Single(script.Answers);
        Assert.True(Hud.actionSelect.IsOpen);

        static string Describe(JsonElement target) => $"{target.GetProperty("field_position")}:{target.GetProperty("card_index")}";
    }

    [Fact]
    public void An_action_keeps_its_place_another_target_replaces_the_first_and_Enter_confirms_it()
    {
        var script = new ScriptedBattle([Join, Action(Actor, Attack, Rest), Action(Actor, Rest), Aim(Actor, 1, 1, 2)]) { Setup = Field };
        game.Enter(script);
        game.Await(() => Hud.actionSelect.IsOpen);
        game.Run(1);
        var place = Hud.actionSelect.Elements.Last().Transform.Position;
        game.Press(Key.Enter);
        Assert.Empty(script.Answers);
        game.Tap(Hud.actionSelect.Elements.Last().Button);
        game.Await(() => Hud.actionSelect.IsOpen && Hud.actionSelect.Elements.Count() == 1);
        game.Run(1);
        // Rest is now the only action on offer, yet it must stand where it stood beside Attack, so
        // that a player finds it in the same spot.
        Assert.Equal(place, Hud.actionSelect.Elements.Last().Transform.Position);
        game.Tap(Hud.actionSelect.Elements.Last().Button);

        game.Await(() => Hud.BattleButton.TargetSet.ActiveSelf);
        game.Run(1);
        game.Press(Key.Enter);
        // The two answers are those of the two actions. Enter without a chosen target has sent
        // nothing, just as Enter without a chosen action did before.
        Assert.Equal(2, script.Answers.Count);
        var prompt = Hud.GetComponentBelow<BattlePrompt>()!.GetComponentBelow<Label>()!;
        Assert.Equal(Localization.Get("Battle/hint_target"), prompt.Text);
        // One target is asked for, so the second tap replaces the first, and the answer below
        // holds tile 2 alone.
        foreach (var tile in new[] { 1, 2 })
            Assert.True(Hud.TapTile(OtherArea.GetSquare(tile)!));
        game.Run(0.1);
        Assert.Equal(Localization.Get("Battle/hint_target_chosen"), prompt.Text);
        game.Press(Key.Enter);
        game.Await(() => script.IsOver);
        Assert.Equal(2, script.Answers[2].GetProperty("skill_target").EnumerateArray().Single().GetProperty("field_position").GetInt32());

        // A spectator sees whose turn it is before the unit does anything.
        game.Watch();
        Battle.StepEnded += step =>
        {
            if (step is SelectActionStep)
                Battle.Watching.Pause();
        };
        game.Await(() => Battle.Watching.IsPause);
        game.Run(0.1);
        Assert.True(Hud.SceneObject.Find("SelfTurnLight")!.IsActive);
        Assert.Empty(game.TakeErrors());
    }

    [Fact]
    public void Of_a_history_only_the_last_step_plays_and_a_long_wait_for_the_opponent_shows()
    {
        const string Dead = "ProcessDeadPhase";
        game.Enter(new ScriptedBattle([Join]) { Setup = Field });
        var played = new List<int>();
        Battle.StepEnded += _ => played.Add(Battle.Players.Self.SP.Value);

        // All three come before their phase, and the end of the history must not overtake them.
        Battle.Lock();
        // The SP values 11, 12 and 13 serve as marks: each removal sets its own, and played
        // records the value at the end of a step. A lone 13 therefore shows that just the last of
        // the three was played as a step.
        foreach (var sp in new[] { 11, 12, 13 })
        {
            var removal = new SendCemeteryReceiveData { Battle = new() { NextPhase = Dead }, SendCemeteryResult = new() { UserId = Own, CardIndex = Actor, Sp = sp, Life = 3 } };
            Battle.ReceiveEvent(new BattleEventData(GameBattleEvent.SendCemeteryStep, Own, removal, ActionCode.SendCemeteryEffectComplete));
        }

        Battle.ReceiveEvent(new BattleUnlockEventData(Dead, Own));
        Battle.ReceiveEvent(new RequestPhaseChangeData(Dead));
        game.Await(() => played.Count > 0);
        Assert.Equal([13], played);

        Assert.Equal((true, false), (Hud.SelfConnecintg.IsActive, Hud.EffectWaitDisplay.IsActive));
        Battle.ReceiveEvent(new BattleStepWaitEventData(Dead, Own));
        game.Run(1.1);
        Assert.Equal((false, true), (Hud.SelfConnecintg.IsActive, Hud.EffectWaitDisplay.IsActive));
        Opponent.SetOnline(false);

        // As each step does that begins.
        Battle.WaitStatus!.ClearStatus();
        // Clearing the wait status must take away the waiting display but not the notice that the
        // opponent is offline. The notice then goes on counting, and its text says that 87 seconds
        // are left.
        Assert.Equal((true, false), (Hud.OpponentOfflineDisplay.IsActive, Hud.EffectWaitDisplay.IsActive));
        game.Run(2.5);
        Assert.Contains("あと87秒", Hud.OpponentOfflineDisplay.GetComponentBelow<Label>()!.Text);
        Assert.Empty(game.TakeErrors());
    }

    [Fact]
    public void After_a_lost_message_a_battle_that_cannot_be_resumed_leads_to_the_title()
    {
        var script = new ScriptedBattle([Join, Dialogue]) { Setup = Field };
        game.Enter(script);
        game.Await(() => script.IsOver);
        // The message names 8 as its predecessor, which the client has not received, so something
        // is missing in between. The first dialog is confirmed, a second one shows the code 1014,
        // and confirming that leads to the title.
        BattleConnectManager.Channel!.AddReceiveMassge(RelayMessage.Create("""{"payload":{"_status":{"action_code":1014,"transaction_id":9,"previous_transaction_id":8}}}"""));
        game.Tap(ErrorButton);
        game.Await(() => Hud.FrontDialogManager.GetComponentsBelow<Label>().Any(label => label.Text.Contains("1014")));
        game.Tap(ErrorButton);
        game.Await(() => WholeGame.IsOpen("StartScreenTop"));
        Assert.Single(script.Answers);
    }

    [Theory]
    [InlineData(ActionCode.UnexpectedError, "StartScreenTop")]
    [InlineData(ActionCode.RoomDataLost, "HomeScreen")]
    [InlineData(ActionCode.UnderMaintenance, "StartScreenTop")]
    public void Whoever_has_given_up_can_answer_what_comes_in_place_of_the_result(ActionCode trouble, string way)
    {
        game.Enter(new ScriptedBattle([Join, Dialogue]) { Setup = Field });
        Hud.CallGiveup();
        game.Tap(() => Question?.SceneObject.Find("YesButton"));
        // Giving up locks the input until the result arrives. The error dialog that comes instead
        // must be reachable all the same, or Tap would wait until it fails.
        Assert.True(UIManager.Instance!.IsEventSystemLocked);

        // The blanks between the closing braces are needed: in a literal with two dollar signs,
        // adjoining braces would be taken together with the end of the inserted value.
        BattleConnectManager.Channel!.AddReceiveMassge(RelayMessage.Create($$"""{"payload":{"_status":{"action_code":{{(int)trouble}} } } }"""));
        game.Tap(ErrorButton);
        game.Await(() => WholeGame.IsOpen(way));
    }

    private static SceneObject? ErrorButton() => Hud.FrontDialogManager.ActiveScreen?.GetComponentBelow<BattleButton>()?.SceneObject;

    private static string UnitsOf(PlayerArea area) => string.Join(' ', area.GetSquaresByUnitExist().Select(tile => $"{tile.Index}:{tile.Unit!.Index}"));

    /// <summary>Hand, cemetery and the vanished cards.</summary>
    private static string ZonesOf(IBattlePlayer player) => string.Join(
        '|', new[] { player.CurrentDeck.InDeck, player.CurrentDeck.Cemetery, player.CurrentDeck.Vanish }.Select(zone => string.Join(' ', zone.Select(card => card.Index).Order())));

    private void ChooseSummon()
    {
        game.Await(() => Hud.BattleButton.SummonSet.ActiveSelf);
        Hud.AreaSelectionController.SquareSelected(5);
        game.Tap(Hud.BattleButton.SummonSet);
    }

    /// <summary>
    /// Leaves the unit on tile 1 chosen but not confirmed, so callers decide whether RevivalSet is
    /// pressed or the time runs out first.
    /// </summary>
    private void ChooseRevival()
    {
        ChooseSummon();
        game.Await(() => Hud.BattleButton.RevivalSet.ActiveSelf);
        Hud.TapTile(OwnArea.GetSquare(1)!);
    }

    private void ChooseCard()
    {
        ChooseRevival();
        game.Tap(Hud.BattleButton.RevivalSet);
        game.Await(() => Hud.BattleButton.PlacingSet.ActiveSelf);
        game.Run(1);
        // Two calls raise Light by two levels, which the answer reports as levels 2. Card 1 is
        // then chosen but not confirmed; pressing PlacingSet is left to the caller.
        Battle.Players.Self.IncrementElementLevel(Element.Light);
        Battle.Players.Self.IncrementElementLevel(Element.Light);
        game.Tap(OwnArea.SlideWindows.Deck!.Cards[1]);
    }
}
