/*
 * Follows the whole game between its states: into new content, to places asked for by name or
 * address, and past a second engine object. Requests go through ReceiveEvent of the state manager,
 * and the tests then let the game run before they read State or the open screen. Where a player
 * has to decide, FindTheWay presses the buttons, and the order of its ways makes the choice.
 */
using Brannock.ScreenManagement;
using Engine;
using Game.Events;
using Xunit;

namespace Client.Tests;

/// <summary>How the game goes from one place to another.</summary>
public sealed class GameFlowTests : IDisposable
{
    private readonly WholeGame game = new();

    private string State => GameEngine.Instance!.StateManager!.CurrentStateName;

    public void Dispose() => game.Dispose();

    [Fact]
    public void NewContentThatIsInUseComesWithARestart()
    {
        game.GoHome();
        // Published while the game is at home, and met by it after the restart below.
        game.PublishUpdate();
        GameEngineRestarter.Restart(EngineRestartType.Default);
        game.Await(() => GameEngine.Instance is null, "The old game does not end");
        game.FindTheWay(() => game.Shown == "YesNoDialog", "new content");
        // "NoButton" comes before the usual ways, so the offer is declined and the game goes on to
        // the title. The next call leaves it out, so "YesButton" comes first and the offer is
        // accepted.
        game.FindTheWay(() => WholeGame.IsOpen("StartScreenTop"), "a player without time", "NoButton");

        game.FindTheWay(() => GameEngineRestarter.CurrentRestartType == EngineRestartType.UpdateRestart, "new content");
        Assert.True(GameEngineRestarter.SheadData.GetValue<bool>(RestartSharedData.HashKey.OpeningSkip));
        // Await presses nothing, so the new game has to pass the title by itself.
        game.Await(() => WholeGame.IsOpen("HomeScreen"), "The title keeps the player");
        // Only the second version of the bundle holds this text, so finding it proves that the new
        // content is loaded.
        Assert.NotNull(Bundle.Find<TextAsset>("news"));
    }

    [Fact]
    public void AWishThatCannotBeMetLeavesTheGameWhereItIs()
    {
        game.GoHome();
        game.Run(1);
        var flow = GameEngine.Instance!.StateManager!;
        flow.ReceiveEvent(new RequestStateChange("NoState"));
        game.Run(1);
        Assert.Equal("MenuState", State);

        // An address names the state first and then the screen. An unknown state changes nothing;
        // a state alone is enough to go there.
        flow.ReceiveEvent(new RequestStateChangeUrl(new ScreenUrl("/NoState/nowhere")));
        game.Run(1);
        Assert.Equal("MenuState", State);
        Assert.True(WholeGame.IsOpen("HomeScreen"));

        flow.ReceiveEvent(new RequestStateChangeUrl(new ScreenUrl("/MenuState/shop/top")));
        game.Await(() => WholeGame.IsOpen("ShopScreen"), "No address leads to the shop");
        flow.ReceiveEvent(new RequestStateChangeUrl(new ScreenUrl("/TopScreenState")));
        game.Await(() => State == "TopScreenState" && WholeGame.IsOpen("StartScreenTop"), "An address leads nowhere");
    }

    [Fact]
    public void ASecondEngineLeavesTheFirstAsItIs()
    {
        game.GoHome();
        var engine = GameEngine.Instance!;
        var network = engine.NetworkManager;
        // The copy must neither replace the instance nor take the first engine's managers with it
        // when it goes.
        Bundle.Find<SceneObject>("GameEngine")!.Copy();
        game.Run(1);
        Assert.Same(engine, GameEngine.Instance);
        Assert.True(network.Exists() && UIManager.Instance.Exists());

        var answers = new List<string>();
        // Both calls come before the next frame. Only the first is answered; the callback of the
        // second is not called.
        engine.InitializeEngineSystems(InitializeFlags.MasterData, done => answers.Add($"first {done}"));
        engine.InitializeEngineSystems(InitializeFlags.MasterData, done => answers.Add($"second {done}"));
        game.Run(1);
        Assert.Equal(["first True"], answers);
    }

    [Fact]
    public void TimesThatArePastAreToldInTheirLargestUnit()
    {
        GameEngine.TimestampTimer.SetTimestamp(new DateTime(2026, 6, 15, 12, 0, 0));
        // Parts are rounded down: 23 hours 59 minutes gives 23, and 6 days 23 hours gives 6.
        // Exactly one hour is still told as 60 minutes, and one second more as 1 hour. Seven days
        // reach the last term with 0, and a time five minutes ahead counts as 0 minutes.
        var now = new DateTimeOffset(2026, 6, 15, 12, 0, 0, TimeSpan.Zero);
        (TimeSpan Passed, string Term, int Number)[] cases =
        [
            (new(0, -5, 0), "SNS/last_login_1", 0), (new(0, 59, 0), "SNS/last_login_1", 59), (new(1, 0, 0), "SNS/last_login_1", 60), (new(1, 0, 1), "SNS/last_login_2", 1),
            (new(23, 59, 0), "SNS/last_login_2", 23), (new(6, 23, 0, 0), "SNS/last_login_3", 6), (new(7, 0, 0, 0), "SNS/last_login_4", 0),
        ];
        Assert.All(cases, item => Assert.Equal(Localization.Format(item.Term, item.Number), GameEngine.GetTimePassedText(now - item.Passed)));
    }
}
