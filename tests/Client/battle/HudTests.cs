/*
 * Plays scripted battles through BattleGame and compares what the scene shows with expected
 * values. A test enters a ScriptedBattle whose Setup lays out the cards, changes state directly or
 * taps buttons, lets game time pass with Run or Await, then reads components back out of the
 * scene. The areas, Hud and Battle belong to the running battle, so they are used after Enter.
 * Several tests run their cases in one battle, where a case starts from what the one before left,
 * so the waits and the order of cases matter.
 */
using Brannock.Relay;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Battle;
using Game.Skills;
using Requests;
using Server.Battle;
using Xunit;
using static Client.Tests.BattleGame;
using static Client.Tests.Script;

namespace Client.Tests;

/// <summary>What field and HUD reckon by themselves, in the real scene.</summary>
[Trait("Kind", "Long")]
public sealed class HudTests : IDisposable
{
    /// <summary>Each side has a unit in every row.</summary>
    private const string Rows = """
        { "first": { "shields": [1], "field": [{ "tile": 3, "card": 3 }, { "tile": 5, "card": 3 }, { "tile": 8, "card": 5 }] },
          "second": { "shields": [1], "field": [{ "tile": 2, "card": 3 }, { "tile": 4, "card": 3 }, { "tile": 9, "card": 5 }] } }
        """;

    /// <summary>
    /// xUnit builds a new instance of the class for each test, so tests do not share this game,
    /// while the cases inside one test do.
    /// </summary>
    private readonly BattleGame game = new();

    /// <summary>
    /// Reads Battle anew at each use, so it follows the battle entered last.
    /// </summary>
    private static PlayerArea OwnArea => Battle.BattleArea.MyArea;

    private static PlayerArea OtherArea => Battle.BattleArea.OpponentArea;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Range_is_spent_on_rows_with_living_units_SP_shows_as_ones_and_tens_and_texts_rise_apart()
    {
        game.Enter(new ScriptedBattle([Join]) { Setup = Rows });

        // Rows count from the own middle one; a fallen unit's tile is negative on the other side.
        (int Tile, int Range, int[] Fallen, string Expected)[] reaches =
        [
            (8, 5, [], "0:1 1:2 2:3 3:4 4:5"),
            (8, 2, [3], "0:1 2:2"),
            (5, 1, [], "1:1"),
            (3, 3, [-2, -4], "4:1"),
            (3, 0, [], ""),
        ];
        // With tile 8, range 2 and tile 3 fallen, row 1 has no living unit and costs no range: the
        // two steps go to rows 0 and 2, hence "0:1 2:2". The closing case with range 0 also proves
        // that boxes of the case before are cleared.
        foreach (var (tile, range, fallen, expected) in reaches)
        {
            // Writes hp for every unit, 1 as well as 0, so that units felled in one case live
            // again in the next.
            foreach (var square in OwnArea.GetSquaresByUnitExist().Concat(OtherArea.GetSquaresByUnitExist()))
                square.Unit!.SetCardData("hp", fallen.Contains(square.IsSelf ? square.Index : -square.Index) ? 0 : 1);
            var unit = OwnArea.GetSquare(tile)!.Unit!;
            unit.SetCardData("rng", range);
            Hud.RangeBoxController.Setup(unit, OwnArea, OtherArea, []);
            // A box reads as row:number, the row from its parent's sibling index, the number from
            // the one-based place of its last quad's sprite in the list. For tile 3 with range 3
            // and the other side's tiles 2 and 4 fallen, the one living row ahead is that of tile
            // 9, so a single box numbered 1 stands in row 4.
            Assert.Equal(expected, string.Join(' ', Hud.RangeBoxController.GetComponentsBelow<RangeBox>().Select(box =>
                $"{box.SceneObject.Parent!.SiblingIndex}:{Hud.RangeBoxSpriteList.IndexOf(box.GetComponentsBelow<Quad3D>()[^1].Sprite!) + 1}")));
        }

        // The last change comes while the balls of the one before are still fading.
        foreach (var (changes, ones, tens) in new (int[], int, int)[] { ([9], 9, 0), ([10], 0, 1), ([27], 7, 2), ([60], 0, 4), ([30], 0, 3), ([5, 1, 4], 4, 0) })
        {
            // Changes of one case follow each other with no time between them; the display has to
            // settle on the last, so 5, 1, 4 ends with four ones.
            foreach (var sp in changes)
                Battle.Players.Self.SetSP(sp);
            game.Run(1);
            // Balls on their way out still exist but are partly transparent, so full opacity picks
            // those that count.
            var balls = OwnArea.SpBallController.GetComponentsBelow<SpBallEffect>().Where(ball => ball.GetComponent<OpacityGroup>()!.Opacity == 1).ToList();
            // 27 gives seven blue and two yellow balls. 60 gives four yellow ones, not six, as the
            // tens stop at four.
            Assert.Equal((ones, tens), (balls.Count(ball => ball.Name == "SpBlue"), balls.Count(ball => ball.Name == "SpYellow")));
        }

        // The third finds the first one gone.
        var changed = OwnArea.GetSquare(3)!.Unit!;
        foreach (var (text, wait) in new[] { ("Max HP+36", 0.5), ("HP+36", 0.7), ("AT+1", 0.1) })
        {
            changed.PlayTextEffect("", text, null, SKillCondition.Good);
            game.Run(wait);
        }
        // By now 1.3 seconds have passed since the first text, 0.8 since the second and 0.1 since
        // the third. Keying by text needs the texts to differ.
        var texts = changed.SceneObject.GetComponentsBelow<UnitTextEffectAnime>().ToDictionary(one => one.GetComponentBelow<Label>()!.Text, one => one.Transform.LocalPosition.Y);
        Assert.Equal((2, 0), (texts.Count, texts["AT+1"]));
        // The older text has been pushed or has risen clear of the new one, which still sits at
        // height 0.
        Assert.InRange(texts["HP+36"], 0.4f, 0.5f);
    }

    [Fact]
    public void The_mark_of_a_unit_that_uses_a_skill_goes_and_leaves_the_frame_of_a_target()
    {
        game.Enter(new ScriptedBattle([Join]) { Setup = Rows });
        // The untargeted case comes first, because the target frame of the other one stays on the
        // box.
        foreach (var isTargeted in new[] { false, true })
        {
            var box = OtherArea.GetSquare(1)!.TargetBox;
            box.PlayEffectTimer(null, 1);
            if (isTargeted)
                OtherArea.ShowTargetBox([new() { FieldPosition = 1 }]);
            // Outlasts the one second given to the timer, so what is still active is there for the
            // target alone.
            game.Run(1.5);
            Assert.Equal(isTargeted, box.SceneObject.ActiveSelf);
        }
    }

    [Fact]
    public void Emotes_show_on_the_side_of_their_sender_to_players_who_want_them()
    {
        game.Enter(new ScriptedBattle([Join]) { Setup = Rows });
        foreach (var (sender, isWanted, expected) in new[] { (Own, true, (true, false)), (Other, true, (false, true)), (Other, false, (false, false)) })
        {
            GameDatabase.PlayerSettings.VisibleEmote = isWanted;
            // The space between the last two braces is needed: in a string opened with two dollar
            // signs, two closing braces in a row would be read as the end of an interpolation.
            BattleConnectManager.Channel!.AddReceiveMassge(RelayMessage.Create($$"""{"payload":{"_status":{"action_code":131},"action_user_id":{{sender}},"emote_id":3} }"""));
            game.Run(0.5);
            Assert.Equal(expected, (OwnArea.Emote.ActiveSelf, OtherArea.Emote.ActiveSelf));
            // Lets the emote vanish, otherwise the one from the second case would still be up when
            // the third expects none.
            game.Run(4);
        }

        Assert.Empty(game.TakeErrors());
    }

    [Fact]
    public void A_battle_for_a_prize_shows_it_before_the_start_display_reports_its_end()
    {
        game.Enter(new ScriptedBattle([Join]) { Setup = Rows });
        BattleProfileData.RewardData crystals = new() { Type = RewardType.FreeCrystal, Num = 50 };
        foreach (var prizes in (BattleProfileData.RewardData[][])[[crystals], []])
        {
            Battle.ProfileData.TreasureBattle = new() { Rewards = prizes };
            var (ends, wasPrizeSeen) = (0, false);
            Hud.PlayBattleStartDisplay(Battle.Players.Self, Battle.Players.Opponent, () => ends++);
            // The prize is gone again by the time the end is reported, so it has to be looked for
            // on each check while waiting.
            game.Await(() =>
            {
                wasPrizeSeen |= IsPrizeShown();
                return ends > 0;
            });
            Assert.False(IsPrizeShown());
            // Leaves time for a wrongly repeated callback, which would raise ends to 2.
            game.Run(3);
            Assert.Equal((prizes.Length > 0, 1), (wasPrizeSeen, ends));
        }

        Assert.Empty(game.TakeErrors());

        static bool IsPrizeShown() => Hud.GetComponentBelow<BattleEventStartDisplay>() is not null;
    }

    [Fact]
    public void Each_question_about_a_placing_is_answered_or_taken_back()
    {
        game.Enter(new ScriptedBattle([Join]) { Setup = Rows });
        Action<Action<bool>>[] questions =
            [Hud.ShowNamedBattingConfirmDailog, Hud.ShowNoCardSetConfirmDailog, Hud.ShowBattleAreaOverUnit, Hud.ShowRevivalLeftConfirm];
        foreach (var ask in questions)
        {
            List<bool> answers = [];
            ask(answers.Add);
            game.Tap(() => Dialog()?.SceneObject.Find("YesButton"));
            game.Await(() => Dialog() is null);
            // Asked a second time, the question is withdrawn instead of answered. The callback
            // must stay silent then, which leaves the single true from the tap.
            ask(answers.Add);
            // Waits until the dialog can be used, so that it is hidden when fully open and not
            // during its opening.
            game.Await(() => Dialog() is { IsUsable: true });
            BattleUI.HideAlertDialog();
            game.Await(() => Dialog() is null);
            Assert.Equal([true], answers);
        }

        static ScreenBase? Dialog() => ScreenManager.Main!.DialogScreenManager!.ActiveScreen;
    }

    [Fact]
    public void Whoever_watches_a_running_battle_pages_through_no_card_of_the_hand()
    {
        game.Enter(new ScriptedBattle([Join]) { Setup = """{ "first": { "cards": [3, 5], "cemetery": [6], "field": [{ "tile": 3, "card": 8 }] }, "second": { "field": [{ "tile": 2, "card": 3 }] } }""" });
        // The drop from 4 to 2 matches the two cards in the hand, 3 and 5.
        Assert.Equal(4, CountPages());
        game.Watch();
        Assert.Equal(2, CountPages());

        static BattleCardDetailDialog? Dialog() => ScreenManager.Main!.DialogScreenManager!.ActiveScreen as BattleCardDetailDialog;

        // Opens the pager on the first cemetery card, reads its page count and waits until the
        // dialog is gone, so that the next call cannot pick up the old one.
        int CountPages()
        {
            Hud.ShowCardDetailDialog(Battle.Players.Self.CurrentDeck.Cemetery[0], isPager: true);
            game.Await(() => Dialog() is { IsUsable: true });
            var count = Dialog()!.MaxCount;
            Dialog()!.CloseScreen();
            game.Await(() => Dialog() is null);
            return count;
        }
    }

    [Fact]
    public void The_log_opens_at_its_end_and_loads_older_lines_without_moving_those_in_sight()
    {
        game.Enter(new ScriptedBattle([Join]) { Setup = Rows });
        Battle.BattleLog.AddRange(Enumerable.Range(1, 75).Select(Line));
        game.Tap(() => Hud.SceneObject.Find("InformationButton"));
        game.Run(1);
        var log = Stage.Current.FindComponent<BattleLogScroller>()!;
        var view = log.GetComponentBelow<ScrollView>()!;
        // The log loads 30 lines at a time: 46 to 75 at first, then 16 to 75 once scrolled to the
        // top.
        Assert.Equal((46, 75), Shown());
        // The name of the player's own side is coloured and the replacement text arrives escaped,
        // so its "<b>" shows as characters and is not taken as markup. The check stops before
        // [text_self], for which Line supplies no replacement.
        Assert.StartsWith($"<color=#8FD0FF>あなた</color> beat 相手's {Label.Escape("<b>")}", log.GetComponentBelow<BattleLogObject>()!.GetComponent<Label>()!.Text);

        // Held from before the older lines load, to check afterwards that this same row is still
        // within 50 units of the view's upper edge.
        var top = log.GetComponentBelow<BattleLogObject>()!;
        view.VerticalPosition = 1;
        game.Run(0.5);
        Assert.Equal((16, 75), Shown());
        Assert.InRange(view.Transform.ToLocal(top.Transform.Position).Y, view.Transform.Rect.Height / 2 - 50, view.Transform.Rect.Height / 2);

        // A reader is not dragged away by what happens meanwhile.
        Battle.BattleLog.AddLog(Line(76));
        Assert.Equal((16, 75), Shown());
        view.VerticalPosition = 0;
        game.Run(0.5);
        Assert.Equal((16, 76), Shown());

        // A line may come with the next step in the very frame in which the log closes.
        log.GetComponentAbove<BattleInformationDialog>()!.SceneObject.Destroy();
        // Nothing is asserted after this; the test passes if adding a line to the log just
        // destroyed does not throw.
        Battle.BattleLog.AddLog(Line(77));

        (int First, int Last) Shown() => log.GetComponentsBelow<BattleLogObject>() is var rows ? (rows[0].Index, rows[^1].Index) : default;

        static BattleLogData Line(int index) => new()
        {
            Index = index,
            Message = new TextParameter { Ja = $"<color=[user_id{Own}]>[leader_user_id{Own}]</color> beat [leader_user_id{Other}]'s [text_opponent][text_self]" },
            ReplaceText = new() { [$"{Other}"] = "<b>" },
        };
    }

    [Fact]
    public void A_rated_win_with_level_up_and_promotion_ends_alike_when_watched_and_when_skipped()
    {
        // Each run plays a whole battle of its own and returns to the home screen, so the two ends
        // can be compared as strings.
        var watched = Finish(skips: false);
        var skipped = Finish(skips: true);
        Assert.Equal("level 7 with 10%, rank 2-5, 760 points, place 98; shown 7, 50 / 500, 760, 98位, rank/2", watched.End);
        Assert.Equal(watched.End, skipped.End);
        Assert.True(skipped.Seconds < watched.Seconds - 2, $"{skipped.Seconds} s against {watched.Seconds} s");
        Assert.Empty(game.TakeErrors());

        (string End, double Seconds) Finish(bool skips)
        {
            game.Enter(new ScriptedBattle([Join, RatedWin()]) { Setup = Rows }, BattleType.VersusRate);
            // Puts the player back to the state before the win, level 7 less 2 and 680 points, as
            // the first run leaves level 7 and 760 behind.
            GameDatabase.Player.SetLevel(5);
            GameDatabase.Player.SetCurrentBp(680);
            var result = Hud.GetComponentBelow<BattleResultDisplay>(true)!.SceneObject;
            var home = result.Find("HomeButton")!.GetComponent<ButtonBase>()!;
            game.Await(() => result.Find("ExperiencePage")!.IsActive);
            var began = Stage.Current.Clock.Time;
            if (skips)
                game.Tap(() => result.Find("ExperiencePage/Skip"));
            game.Await(() => result.Find("ToRankingButton")!.IsActive);
            Assert.False(home.SceneObject.IsActive);
            game.Tap(() => result.Find("ToRankingButton"));
            // The way home stays barred while the ranking page plays; the wait below ends when it
            // opens, by itself or after the skip.
            Assert.False(home.IsInteractable);
            if (skips)
                game.Tap(() => result.Find("RankingPage/Skip"));
            game.Await(() => home.IsInteractable);

            var player = GameDatabase.Player;
            var end = $"level {player.Level} with {player.CurrentLevelExpGauge * 100:0}%, rank {player.RankGrade}-{player.RankLevel}, {player.CurrentBp} points, place {player.PointRank}; "
                + $"shown {Text("currentLv")}, {Text("battleExp/currentValue")}, {Text("seasonContainer/Count/currentValue")}, {Text("seasonContainer/Place")}, "
                + result.Find("iconImage")!.GetComponent<Picture>()!.Sprite!.Name;
            // Measured on the stage clock, from the experience page to the usable home button, so
            // the speed of the machine does not count.
            var seconds = Stage.Current.Clock.Time - began;
            game.Tap(home);
            game.Await(() => BattleManager.Instance is null && WholeGame.IsOpen("HomeScreen"));
            game.Run(2);
            return (end, seconds);

            string Text(string path) => result.Find(path)!.GetComponent<Label>()!.Text;
        }
    }

    /// <summary>The levels of the experience come out of order, as a map may bring them.</summary>
    private static BattleMessage RatedWin() => new(91, "BattleResultStep", new
    {
        battle_result = new Dictionary<int, object>
        {
            [Other] = new { result = 2 },
            [Own] = new
            {
                result = 1,
                level = new { current = 7, increment = 2 },
                experience = new
                {
                    increment = 650,
                    detail = new Dictionary<int, object> { [7] = Tally(0, 50, 500), [5] = Tally(100, 300, 300), [6] = Tally(0, 400, 400) },
                },
                ranking = new
                {
                    battle_point = new { before = 680, current = 760, position = 98 },
                    rank = new
                    {
                        promotion = 1,
                        current_rank = new { grade = 2, level = 5 },
                        detail = new[] { new { rank = new { grade = 1, level = 1 }, win = Tally(2, 3, 3) }, new { rank = new { grade = 2, level = 5 }, win = Tally(0, 0, 4) } },
                    },
                },
            },
        },
    });

    /// <summary>
    /// Parameter names become the property names of the message, so renaming one changes the
    /// payload. The experience tallies add up to the increment: 200 for level 5, 400 for level 6
    /// and 50 for level 7 make 650, and 50 of 500 is the 10% expected.
    /// </summary>
    private static object Tally(int before, int current, int requirement) => new { before, current, requirement };
}
