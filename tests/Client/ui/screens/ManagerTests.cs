/*
 * Tests when a ScreenManager starts, where it places its screens and how managers inside one
 * another work together. The constructor makes the engine and the Assets template, and each test
 * then makes the canvas it needs through Make. Some checks stand directly after a call with no Run
 * between, because the effect has to be there at once.
 */
using Brannock.ScreenManagement;
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class ManagerTests : IDisposable
{
    private readonly GameScreen game = new();
    /// <summary>
    /// Field initializers run from top to bottom, so the GameScreen exists before this object is
    /// made.
    /// </summary>
    private readonly GameEngine engine = new SceneObject("GameEngine").AddComponent<GameEngine>();

    public ManagerTests()
    {
        game.Make("Assets");
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void AManagerMayWaitForTheEngine()
    {
        var manager = Make("LateCanvas");
        game.Run(0.1);
        // Until the engine is initialized the canvas is switched off and opens no screen.
        // Afterwards it starts without another call from the test.
        Assert.Equal((false, null), (manager.SceneObject.IsActive, manager.ActiveScreen));
        engine.Initialize();
        game.Run(0.1);
        Assert.Equal((true, "FirstScreen"), (manager.IsLoadingDone, manager.ActiveScreen!.Name));
    }

    [Fact]
    public void ScreensLieBehindTheBarsUnlessTheyOpenOverThem()
    {
        var manager = Make("FramedCanvas");
        game.Run(0.1);
        manager.ChangeScreen("SecondScreen", ScreenOption.KeepOldScreen);
        manager.ChangeScreen("FirstScreen", ScreenOption.KeepOldScreen);
        // Later children lie in front. A screen opened without OnScreen is placed directly before
        // TestFooter, while OnScreen puts it at the very end, even over Dialogs.
        Assert.Equal("SecondScreen Sleeper FirstScreen TestFooter TestHeader Dialogs", Order());
        manager.ChangeScreen("SecondScreen", ScreenOption.OnScreen);
        Assert.Equal("Sleeper FirstScreen TestFooter TestHeader Dialogs SecondScreen", Order());

        string Order() => string.Join(' ', manager.SceneObject.Children.Select(child => child.Name));
    }

    [Fact]
    public void AManagerInsideCountsOnceItIsSwitchedOn()
    {
        var manager = Make("FramedCanvas");
        game.Run(0.1);
        Assert.True(manager.IsLoadingDone);
        var sleeper = manager.SceneObject.Find("Sleeper")!;
        sleeper.SetActive(true);
        // The inner manager counts from the moment it is switched on, so the outer one is no
        // longer done although no time has passed. While Sleeper was off it did not count.
        Assert.False(manager.IsLoadingDone);
        game.Run(0.1);
        Assert.Equal((true, "SecondScreen"), (manager.IsLoadingDone, sleeper.GetComponent<ScreenManager>()!.ActiveScreen!.Name));
    }

    [Fact]
    public void TheScreenInsideAScreenOpensOnceUnlessItsDataChanges()
    {
        var world = Make("WorldCanvas");
        world.ChangeScreen("TownScreen", ScreenOption.None);
        var houses = world.ActiveScreen!.ChildScreenManager!;
        var inn = houses.ActiveScreen;
        game.Run(0.1);
        // Letting time pass does not open the inner screen a second time.
        Assert.Same(inn, houses.ActiveScreen);
        var data = new ScreenData();
        data.SetValue("who", "Mika");
        houses.SetInitializeScreenData(data);
        // The inner manager now holds new data, so the same screen is built anew. The old one is
        // gone at once, and the first thing its successor hears is the new value.
        world.ActiveScreen.ChangeChildScreen(world.ActiveScreen);
        Assert.Equal((false, "initialized Mika"), (inn.Exists(), ((TestScreen)houses.ActiveScreen!).Heard[0]));
    }

    [Fact]
    public void TwoManagersStandAloneAndAnotherTakesThePlaceOfOneThatIsGone()
    {
        var managers = new[] { Make("LateCanvas"), Make("LateCanvas"), Make("LateCanvas") };
        // The first two managers become Main and Sub. The third gets neither place and does not
        // know FirstScreen.
        Assert.Equal((managers[0], managers[1], false), (ScreenManager.Main, ScreenManager.Sub, managers[2].HasScreen("FirstScreen")));
        managers[0].SceneObject.Destroy();
        // Sub does not move up when Main is destroyed. The place stays empty until the next
        // manager is made.
        Assert.Null(ScreenManager.Main);
        Assert.True(Make("LateCanvas").IsMain);
    }

    private ScreenManager Make(string template) => game.Make(template).GetComponent<ScreenManager>()!;
}
