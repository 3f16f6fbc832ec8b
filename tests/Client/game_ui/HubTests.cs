/*
 * Checks the UIManager in a scripted game: when it turns player input off and on, what its screen
 * click observer reports, and when a self-hiding pop-up goes. The constructor puts a GameEngine on
 * the stage before the hub is made. Both tests write what they are told into one list, whose order
 * is part of what is checked.
 */
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class HubTests : IDisposable
{
    private readonly GameScreen game = new();
    private readonly UIManager hub;
    private readonly List<string> heard = [];

    public HubTests()
    {
        new SceneObject("GameEngine").AddComponent<GameEngine>();
        hub = game.Make("UIManager").GetComponent<UIManager>()!;
        game.Run();
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void InputIsOffUntilAllLocksAreBack()
    {
        var input = hub.UIEventSystem;
        hub.LockEventSystem();
        hub.LockEventSystem();
        hub.UnlockEventSystem();
        Assert.False(input.IsEnabled);
        hub.UnlockEventSystem();
        // One unlock more than there were locks: input has to come on all the same.
        hub.UnlockEventSystem();
        Assert.True(input.IsEnabled);

        hub.EventSystemForceLocked = true;
        game.Run();
        Assert.False(input.IsEnabled);
        hub.ScreenClickObserver += response => heard.Add($"{response.GestureState} {response.TouchPosition.X:0} {response.WorldPosition.X:0.00}");
        // Reported even while input is off. Positions count from the middle, so 64 gives 360 + 64
        // = 424 pixels, and -64 gives 296. The move adds no entry.
        game.Play("down 64 0 | move 100 0 | up -64 0");
        Assert.Equal(["Began 424 0.50", "Ended 296 -0.50"], heard);
        hub.EventSystemForceLocked = false;
        game.Run();
        Assert.True(input.IsEnabled);
    }

    [Fact]
    public void APopUpGoesWithATouchBesideIt()
    {
        var canvas = game.Make("Popups");
        canvas.Find("Inside")!.GetComponent<Button>()!.Clicked.Add(() => heard.Add("inside"));
        foreach (var name in (string[])["First", "Second"])
            canvas.Find("Open" + name)!.GetComponent<Button>()!.Clicked.Add(() => hub.PopupObjAutoHide(canvas.Find(name)!, () => heard.Add($"+{name}"), () => heard.Add($"-{name}")));

        Assert.Equal("+First", Tap("OpenFirst"));
        Assert.Equal("", Tap("First", 0.1f));
        Assert.Equal("inside -First", Tap("Inside"));
        Assert.Equal("+First", Tap("OpenFirst"));
        Assert.Equal("-First +Second", Tap("OpenSecond"));
        // The touch that hides Second falls on its own opener, which must not open it again; only
        // the next tap does.
        Assert.Equal("-Second", Tap("OpenSecond"));
        Assert.Equal("+Second", Tap("OpenSecond"));
        Assert.Equal("-Second", Tap("Ground", 0.1f));
        Assert.Equal("", Tap("Ground", 0.1f));

        string Tap(string name, float x = 0.5f)
        {
            heard.Clear();
            game.Click(GameScreen.PixelOf(canvas.Find(name)!, x));
            game.Run();
            game.Run();
            return string.Join(' ', heard);
        }
    }
}
