/*
 * Checks the dialogs that tell of rewards: login bonus, missions, treasure chests and boxes. The
 * records are built by hand, so that odd ones can be tried as well. The constructor starts the
 * game and makes the home canvas, whose ScreenManager holds the DialogScreenManager that most
 * tests use. Those tests open a dialog there, let its animations run for a set time and then
 * press, click or read labels. The times matter, because the same tap does different things before
 * and after an animation step.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Items;
using Requests.Http;
using Xunit;
using BonusEntry = Requests.Http.HomeAPIReceiveData.LoginBonusEntry;

namespace Client.Tests;

/// <summary>The dialogs of rewards, with records that the local server never sends. The game has no pictures here.</summary>
public sealed class RewardDialogTests : IDisposable
{
    private readonly OnlineGame game = new();

    public RewardDialogTests()
    {
        game.Start();
        game.Make("HomeCanvas");
        game.Run();
    }

    private static ScreenManager Dialogs => ScreenManager.Main!.DialogScreenManager!;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The rows cover days that do not fit together: a reward list that ends before today, a day
    /// beyond the total, and no days at all. The dialog has to open, show what it can and close in
    /// all of them.
    /// </summary>
    [Theory]
    [InlineData(30, 5, 30, true, true)]
    [InlineData(31, 5, 31, true, false)]
    [InlineData(7, 7, 7, false, false)]
    [InlineData(7, 3, 2, true, false)]
    [InlineData(7, 9, 7, false, false)]
    [InlineData(0, 0, 0, false, false)]
    public void ALoginBonusCanBeClosedWhateverItsDaysAre(int totalDays, int today, int rewardedDays, bool pointsOn, bool namesNext)
    {
        // Days 1 to rewardedDays get a reward; with 0 the range is empty.
        var rewards = Enumerable.Range(1, rewardedDays).Select(day => new BonusEntry.RewardEntry { Day = day, Type = RewardType.Medal, Num = day });
        var data = new ScreenData();
        data.SetValue("loginBonusData", new LoginBonusData(new BonusEntry { TotalDays = totalDays, ReceiveDay = today, Rewards = [.. rewards] }));
        var answers = 0;
        var dialog = Dialogs.DisplayDialog("LoginBonusDialog", data, ScreenOption.OnScreen, _ => answers++)!;

        game.Press(Key.Escape);
        game.Run(3);
        // The detail dialog appears only if today has a reward. With today 3 and rewards for two
        // days it stays away, as it does for day 9 of 7 and day 0.
        Assert.Equal(today >= 1 && today <= rewardedDays, Dialogs.ActiveScreen is LoginBonusItemDetailDialog);
        // Escape goes only to a detail dialog lying on top. Without one it would already close the
        // login bonus dialog, whose parts are counted below.
        if (Dialogs.ActiveScreen != dialog)
            game.Press(Key.Escape);
        game.Run(2);
        var shown = dialog.GetComponentsBelow<Component>().Select(part => part.Name).ToList();
        Assert.Equal((pointsOn, namesNext), (shown.Contains("NextAnimation"), shown.Contains("NextItemText")));
        // Only the days before today carry an active stamp: day 5 gives 4. The clamp covers the
        // odd rows, where day 9 of 7 gives 7 and day 0 gives 0.
        Assert.Equal(Math.Clamp(today - 1, 0, totalDays), dialog.GetComponentsBelow<UILoginBonusItem>().Count(cell => cell.SceneObject.Find("Stamp")!.ActiveSelf));

        // The second press comes while the dialog may still be closing. It must not call the
        // answer again, so the count stays at 1.
        game.Press(Key.Escape);
        game.Press(Key.Escape);
        game.Run(1);
        Assert.Equal((1, false), (answers, dialog.Exists()));
    }

    [Fact]
    public void RewardsStandBelowTheirMissionsDescriptionWhereItHasOne()
    {
        MissionIndexData.Reward[] Two(string name) => [new() { Name = name, Num = 1 }, new() { Name = name, Num = 2 }];
        var dialog = Open(new([new() { Description = "First", Rewards = Two("a") }, new() { Description = "", Rewards = Two("b") }], "Done"));
        var texts = dialog.GetComponentsBelow<Label>().Select(label => label.Text.Split(' ')[0]);
        // Only the first word of each label is compared, which leaves out the amounts. The second
        // mission has an empty description and gets no label for it, so its rewards follow
        // directly.
        Assert.Equal(["Done", "First", "a", "a", "b", "b"], texts.SkipLast(1));
    }

    [Fact]
    public void A_tap_in_the_moment_in_which_a_chest_turns_to_its_next_reward_does_not_skip_that_one()
    {
        var isOver = false;
        var popup = game.Make("TreasurePopup").GetComponent<TreasurePopupItem>()!;
        popup.Setup([new ItemData { Name = "a" }, new ItemData { Name = "b" }], () => isOver = true);
        // After 3.1 seconds the chest is turning from "a" to "b". The tap in this moment must not
        // count for "b" as well; half a second later a tap ends the pop-up.
        game.Run(3.1);
        Tap();
        Assert.False(isOver);
        game.Run(0.5);
        Tap();
        Assert.True(isOver);

        void Tap()
        {
            popup.GetComponentBelow<ButtonBase>()!.DoClick();
            game.Run(0.1);
        }
    }

    [Fact]
    public void RewardsWithEffectsAreRevealedOneAfterAnotherAndEachWaitsForItsTap()
    {
        Open(new([])).InitRewards([new ItemData { Name = "a" }, new ItemData { Name = "b" }], true);
        foreach (var name in (string[])["a", "b"])
        {
            // Single shows that the second effect waits until the first has gone.
            var effect = Assert.Single(Dialogs.GetComponentsBelow<RewardEffect>());
            Assert.StartsWith(name, effect.GetComponentBelow<Label>()!.Text, StringComparison.Ordinal);
            game.Click(effect.SceneObject);
            game.Run(3);
            // The first click does not dismiss the effect, which is still there three seconds
            // later. Only the second click makes room for the next.
            Assert.True(effect.Exists());
            game.Click(effect.SceneObject);
            game.Run(0.3);
        }

        Assert.Empty(Dialogs.GetComponentsBelow<RewardEffect>());
    }

    /// <summary>
    /// A box that can be opened comes before all other advice. Otherwise stock leads to the advice
    /// about an empty place while fewer than four boxes are in progress; with four, or without
    /// stock, the advice is to wait. With neither boxes nor stock the player is told to get some.
    /// </summary>
    [Theory]
    [InlineData(new int[0], false, "TreasureMessageGetIt")]
    [InlineData(new int[0], true, "TreasureEmptyInformation")]
    [InlineData(new[] { 9 }, false, "TreasurePicking")]
    [InlineData(new[] { 9, 9, 9 }, true, "TreasureEmptyInformation")]
    [InlineData(new[] { 9, 9, 9, 9 }, true, "TreasurePicking")]
    [InlineData(new[] { 9, 0, 9, 9 }, true, "TreasureMessageTakeIt")]
    public void TheTreasureDialogAdvisesWhatCanBeDone(int[] minutesLeft, bool hasStock, string advice)
    {
        // The boxes are put in at the present time, so 9 means nine minutes to wait and 0 means
        // ready at once.
        var boxes = minutesLeft.Select(minutes => new InProgressData { PutAt = GameEngine.TimestampTimer.Now, Master = new() { OpenMinutes = minutes } });
        var data = new TreasureBoxData(new TreasureBoxEntry { InProgress = [.. boxes], TreasureBoxItems = hasStock ? [new() { Num = 1 }] : [] });
        Assert.Equal($"Treasure/{advice}", TreasureMainDialog.AdviceFor(data));
    }

    [Fact]
    public void TheTreasureDialogTakesOverTheServersClock()
    {
        // A year that is clearly wrong shows whether opening the dialog sets the clock anew. The
        // check waits for IsReady, as the dialog may be displayed earlier.
        GameEngine.TimestampTimer.SetTimestamp(new DateTime(2001, 1, 1));
        var dialog = Dialogs.DisplayDialog("TreasureMainDialog", null, ScreenOption.OnScreen)!;
        game.Stage.Await(() => dialog.IsReady);
        Assert.NotEqual(2001, GameEngine.TimestampTimer.Now.Year);
    }

    [Fact]
    public void ABoxIsNeverUnlockedBeforeTheServersIs()
    {
        // The last argument is 900 milliseconds. UnlockAt must keep them, because cutting the
        // fraction off would unlock the box up to a second too early; 25 hours also lead past
        // midnight.
        var putAt = new DateTime(2030, 1, 1, 0, 0, 0, 900);
        Assert.Equal(putAt.AddHours(25), new InProgressData { PutAt = putAt, Master = new() { OpenMinutes = 25 * 60 } }.UnlockAt);
    }

    /// <summary>
    /// The second of running time lets the dialog build its rows before the caller reads or changes
    /// them.
    /// </summary>
    private RewardDialog Open(RewardDialog.RewardStateData state)
    {
        var dialog = Dialogs.DisplayDialog<RewardDialog>("RewardDialog", state.ScreenData(), ScreenOption.OnScreen)!;
        game.Run(1);
        return dialog;
    }
}
