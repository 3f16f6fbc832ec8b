/*
 * Follows a call of the API through its failures: the dialog shown, what its buttons do, the
 * retry, and what the caller is told. Tests plant a fault for a path on the local server, send a
 * call and wait on the stepped stage until a dialog or an outcome is there. Call records "done" or
 * "failed" in the shared list of outcomes, which Take reads and empties. Dialogs, touch blocking
 * and log outlive a single call, so AssertFree checks at the end that nothing still holds the
 * player up.
 */
using System.Text.RegularExpressions;
using Engine;
using Requests.Http;
using Server.Faults;
using Xunit;

namespace Client.Tests;

/// <summary>One call of the API, and all that may become of it.</summary>
public sealed class ApiCallTests : IDisposable
{
    private readonly OnlineGame game = new();
    private readonly List<string> outcomes = [];

    public ApiCallTests()
    {
        game.Start();
        // Starting the game sends requests of its own. They are dropped, so that the requests
        // counted later belong to the test.
        game.Server.Requests.Take();
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A row gives the fault, the dialog, the words it must contain, the button to tap and a piece
    /// of the log that follows. The words are split at spaces and looked for one by one, so their
    /// arrangement in the dialog does not matter.
    /// </summary>
    [Theory]
    [InlineData("result=1", "OkDialog", "セッション切れ code: 1", "YesButton", "ErrorRestart")]
    [InlineData("result=2", "OkDialog", "セッション切れ code: 2", "YesButton", "ErrorRestart")]
    [InlineData("result=3", "OkDialog", "セッション切れ code: 3", "YesButton", "ErrorRestart")]
    [InlineData("result=4", "AccountBanDialog", "ご利用いただけません", "OkButton", "ErrorRestart")]
    [InlineData("result=100000", "YesNoDialog", "通信エラー code: 100000", "NoButton", "ErrorRestart")]
    [InlineData("result=200000", "OkDialog", "最初の画面に戻ります code: 200000", "YesButton", "UpdateRestart")]
    [InlineData("result=300000", "OkDialog", "新しいバージョン", "YesButton", "market://details?id=ninefold")]
    [InlineData("result=400000", "OkDialog", "データの更新", "YesButton", "UpdateRestart")]
    [InlineData("result=500000", "ErrorInquiryDialog", "ゲームの入手元にお知らせください", "YesButton", "ErrorRestart")]
    [InlineData("result=600000 message=all,2030-01-01 12:00:00", "MaintenanceDialog", "2030-01-01 12:00:00", "OkButton", "ErrorRestart")]
    [InlineData("result=600000", "MaintenanceDialog", "終了時刻はまだ決まっていません", "OkButton", "ErrorRestart")]
    [InlineData("result=709401 message=売り切れです", "OkDialog", "通信エラー 売り切れです code: 709401", "YesButton", "market://details?id=ninefold")]
    [InlineData("status=500", "YesNoDialog", "サーバーと通信できませんでした もう一度ためしますか？", "NoButton", "ErrorRestart")]
    [InlineData("cut", "YesNoDialog", "サーバーと通信できませんでした もう一度ためしますか？", "NoButton", "ErrorRestart")]
    public void Each_failure_gets_its_dialog_and_leads_on(string fault, string dialog, string words, string button, string next)
    {
        game.TakeLog();
        Fail(fault);
        // The pattern takes the number out of the fault: "result=4" must be logged with 4. For
        // "cut" nothing matches and the group is empty, so any status or code will do.
        Assert.Matches($@"\[ApiCallTests\]: 通信エラー \(deck/index, (status|code) {Regex.Match(fault, @"^\w+=(\d+)").Groups[1]}", game.TakeLog());

        Assert.Equal([dialog], game.Dialogs);
        Assert.All(words.Split(' '), word => Assert.Contains(word, game.Words));
        Assert.DoesNotMatch(@"code: *(\n|$)", game.Words);
        Assert.False(Stage.Current.Service<PointerSystem>().IsEnabled, "a touch that was meant for something else must not answer");
        // Touches are off when the dialog appears; the stage has to move on before a tap can reach
        // the button.
        game.Stage.Pass(2);
        Assert.True(game.Tap(button));
        Assert.Equal("failed", Take());
        Assert.Contains(next, game.TakeLog());
        // Opening the store leaves the game running, so it must be free to use again. The other
        // rows end in a restart and are not checked for this.
        if (next.StartsWith("market", StringComparison.Ordinal))
            AssertFree();
    }

    [Theory]
    [InlineData("result=1")]
    [InlineData("result=4")]
    [InlineData("result=500000")]
    [InlineData("result=600000")]
    public void Closing_a_dialog_with_one_way_on_goes_that_way(string fault)
    {
        Fail(fault);
        game.Stage.Pass(2);
        // Drops the log of the failure, so that the single restart line counted below can only
        // come from Escape.
        game.TakeLog();
        game.Press(Key.Escape);
        Assert.Single(game.TakeLog().Split('\n'), line => line.Contains("restartType:ErrorRestart"));
    }

    [Theory]
    [InlineData("result=100000")]
    [InlineData("status=500")]
    [InlineData("cut")]
    [InlineData("unreadable")]
    [InlineData("nopayload")]
    [InlineData("result=77")]
    public void Yes_repeats_the_identical_request(string fault)
    {
        Fail(fault);
        game.Stage.Pass(2);
        // Escape must not choose between yes and no, so the dialog stays open and waits for a
        // button.
        game.Press(Key.Escape);
        Assert.Equal(["YesNoDialog"], game.Dialogs);

        Assert.True(game.Tap("YesButton"));
        Await(() => outcomes.Count > 0);
        Assert.Equal("done", Take());
        // The pattern demands exactly two requests, and the second must equal the first.
        Assert.True(game.Server.Requests.Take() is [var first, var second] && first == second);
        AssertFree();
    }

    [Fact]
    public void A_purchase_whose_answer_was_cut_is_paid_once()
    {
        var slots = new List<(int Slots, int Crystals)>();
        void Buy() => new ApiCall(GameUrlBuilder.Deck.PurchaseSlot()).Send<DeckEditIndexReceiveData>(decks => slots.Add((decks.MaxDeckNum, decks.FreeCrystal)));
        // The first purchase goes through undisturbed and gives the numbers to compare with.
        Buy();
        Await(() => slots.Count == 1);
        game.Server.Faults.TryAdd("deck/extend/purchase cut once", out _);
        Buy();
        Answer("YesButton");
        Await(() => slots.Count == 2);
        // The second purchase is sent twice, as its first answer was cut, but may count once: one
        // more slot and 100 crystals fewer. Counted twice, it would give two slots and 200
        // crystals.
        Assert.Equal((slots[0].Slots + 1, slots[0].Crystals - 100), slots[1]);
    }

    [Theory]
    [InlineData("YesButton", "done, done")]
    [InlineData("NoButton", "failed, failed")]
    public void Two_failures_share_one_dialog_and_its_answer(string button, string outcome)
    {
        // This fault is not limited to one use, so it meets both calls.
        game.Server.Faults.Add("deck/index", new Fault(FaultKind.Status, 500));
        Call();
        Call();
        // Waits in real time without moving the stage, so that both failures are there when the
        // game next runs and neither gets a dialog of its own.
        SpinWait.SpinUntil(() => Background.Count == 0, 5000);
        game.Stage.Jump(0);
        Assert.Equal(["YesNoDialog"], game.Dialogs);

        // The fault goes before the answer; otherwise the two repeated calls would fail again
        // after yes.
        game.Server.Faults.Clear();
        Answer(button);
        Await(() => outcomes.Count == 2);
        Assert.Equal(outcome, Take());
    }

    [Fact]
    public void A_refusal_behind_the_retry_dialog_is_told_after_the_retry()
    {
        Fail("status=500");
        game.Server.Faults.TryAdd("deck/index result=400000 once", out _);
        Call();
        // The second caller learns of its failure at once, although the dialog about it has to
        // wait behind the retry dialog.
        Await(() => outcomes.Count == 1);

        Answer("YesButton");
        Await(() => outcomes.Count == 2);
        Assert.Equal("failed, done", Take());
        game.TakeLog();
        // This tap answers the dialog that was held back, and only now does the restart follow.
        Answer("YesButton");
        Assert.Contains("UpdateRestart", game.TakeLog());
    }

    [Fact]
    public void A_code_that_the_caller_takes_and_a_caller_that_is_gone_show_nothing()
    {
        game.Server.Faults.TryAdd("deck/index result=702041", out _);
        var gone = new SceneObject("Gone").AddComponent<Label>();
        new ApiCall(GameUrlBuilder.Deck.Index()) { Owner = gone, IsMasked = true, OnFailure = () => outcomes.Add("gone") }.Send();
        // The owner is destroyed after sending and before the stage moves on, so the answer finds
        // its caller gone. Its OnFailure must not run, which is why "gone" is missing from the
        // outcomes.
        gone.SceneObject.Destroy();
        new ApiCall(GameUrlBuilder.Deck.Index()) { Takes = code => code == 702041, OnFailure = () => outcomes.Add("failed") }.Send();
        // Only the call without an owner is masked, so waiting for the mask to go means waiting
        // until that call has ended as well.
        Await(() => outcomes.Count > 0 && !game.IsMasked);
        AssertFree();
        Assert.Equal("failed", Take());
    }

    [Fact]
    public void A_host_that_never_answers_ends_in_the_retry_dialog()
    {
        game.Server.Faults.Add("deck/index", new Fault(FaultKind.Silent) { Once = true });
        Call();
        // The server must hold the request before the clock jumps, or the time would pass before
        // the call is under way.
        SpinWait.SpinUntil(() => game.Server.Faults.Held > 0, 5000);
        // After 29 seconds the call still waits behind its mask; the jump to 31 takes it past its
        // time limit and brings the dialog.
        game.Stage.Jump(29);
        Assert.True(game.IsMasked);
        Assert.Empty(game.Dialogs);

        game.Stage.Jump(2);
        Await(() => game.Dialogs.Any());
        game.Stage.Pass(2);
        Assert.True(game.Tap("YesButton"));
        Await(() => outcomes.Count > 0);
        Assert.Equal("done", Take());
        AssertFree();
    }

    private void Call() =>
        new ApiCall(GameUrlBuilder.Deck.Index()) { IsMasked = true, OnFailure = () => outcomes.Add("failed") }.Send<DeckEditIndexReceiveData>(_ => outcomes.Add("done"));

    /// <summary>Makes a call that meets a fault, and waits for the dialog about it.</summary>
    private void Fail(string fault)
    {
        // The fault is limited to one use, so a repeated call succeeds. TryAdd refuses a text that
        // it cannot read, and the assertion then shows its error.
        Assert.True(game.Server.Faults.TryAdd($"deck/index {fault} once", out var error), error);
        Call();
        Await(() => game.Dialogs.Any());
    }

    private void Answer(string button)
    {
        Await(() => game.Dialogs.Any());
        // A dialog does not take touches the moment it appears, so the stage moves on before the
        // tap.
        game.Stage.Pass(2);
        Assert.True(game.Tap(button));
    }

    /// <summary>
    /// The message is put together when the wait begins, so after a timeout it names the dialogs
    /// that were open then, not at the end.
    /// </summary>
    private void Await(Func<bool> condition) => game.Stage.Await(condition, string.Join(", ", game.Dialogs));

    private string Take()
    {
        var all = string.Join(", ", outcomes);
        outcomes.Clear();
        return all;
    }

    /// <summary>Nothing is left that keeps the player from touching the game.</summary>
    private void AssertFree()
    {
        // A dialog that was just answered needs a moment to close, so time passes before the
        // checks.
        game.Stage.Pass(3);
        Assert.Empty(game.Dialogs);
        Assert.False(game.IsMasked);
        Assert.True(Stage.Current.Service<PointerSystem>().IsEnabled);
    }
}
