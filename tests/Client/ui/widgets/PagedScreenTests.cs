/*
 * Swipes and opens screens on a canvas of three pages, PageA to PageC, which starts at PageB. The
 * constructor brings up the engine, then the canvas, and lets it settle before it records changes
 * of screen. Tests compare that record with Seen, which tells what is in view, and with the Heard
 * list of a page, which tells what the page was notified of.
 */
using Brannock.ScreenManagement;
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class PagedScreenTests : IDisposable
{
    private const string SwipeOn = "down 300 0 | move 250 0 | move 100 5 | move -50 0, up -50 0 | wait 0.7";
    private const string SlowShortDrag = "down 300 0 | move 250 0 | wait 0.5 | move 0 0, up 0 0 | wait 0.7";

    private readonly GameScreen game = new();
    private readonly ScreenManager manager;
    private readonly List<string> changes = [];

    public PagedScreenTests()
    {
        Assert.Equal("", string.Join('\n', GameTemplates.Errors));
        // The engine is initialized before the canvas is made, and the canvas gets 0.1 seconds to
        // load its first screen.
        game.Make("TestEngine").GetComponent<GameEngine>()!.Initialize();
        manager = game.Make("PagedCanvas").GetComponent<ScreenManager>()!;
        game.Run(0.1);
        // Subscribed only after the first screen is up, so the record begins empty. Entries read
        // "old new".
        manager.Scroller!.OnScreenChangeDetected += (now, old) => changes.Add($"{old?.Name} {now?.Name}");
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheFirstScreenShowsAtOnce()
    {
        Assert.True(manager.IsLoadingDone);
        Assert.Equal("PageB 1", Seen());
        Assert.Equal(["initialized", "activated", "scrolled in"], Page(1).Heard);
    }

    [Fact]
    public void ASwipeGoesToTheNextScreen()
    {
        game.Play("down 300 0 | move 250 0 | move 70 0");
        Assert.Equal("PageB 0.75, PageC 0.25", Seen());
        // Neither letting go after a pause nor the slow short drag turns the page; the record
        // below, with its single entry, shows that they raised no change either.
        game.Play("wait 0.2 | up 70 0 | wait 0.7 | " + SlowShortDrag);
        Assert.Equal("PageB 1", Seen());
        game.Play("down 300 0 | move 250 0 | move -200 0, up -200 0 | wait 0.7");
        Assert.Equal(("PageC 1", "PageC"), (Seen(), manager.ActiveScreen!.Name));
        Assert.Equal(["PageB PageC"], changes);
        Assert.Equal("scrolled out", Page(1).Heard[^1]);
        Assert.Equal(1, Page(2).Heard.Count(line => line == "scrolled in"));
        // PageC is the last page, so this swipe has nowhere to go.
        game.Play(SwipeOn);
        Assert.Equal("PageC 1", Seen());
    }

    [Fact]
    public void OpeningAScreenThatStandsThereScrollsToIt()
    {
        var data = new ScreenData();
        data.SetValue("who", "somebody");
        Assert.True(manager.ChangeScreen("PageC", data, ScreenOption.None));
        // No frame runs between the two calls, so the second arrives before the first has scrolled
        // anywhere. Both changes are still reported, in order.
        Assert.True(manager.ChangeScreen("PageA", data, ScreenOption.None));
        game.Run(1);
        Assert.Equal("PageA 1", Seen());
        Assert.Equal("scrolled in somebody", Page(0).Heard[^1]);
        Assert.Equal(["PageB PageC", "PageC PageA"], changes);
        Assert.False(manager.Scroller!.ScrollToScreen(3, null));
        manager.SetCanDragScreens(false);
        game.Play(SwipeOn);
        Assert.Equal("PageA 1", Seen());
    }

    private TestScreen Page(int index) => (TestScreen)manager.Scroller!.GetScreenByIndex(index)!;

    /// <summary>The screens in the view and how strongly they show.</summary>
    private string Seen()
    {
        var view = manager.Scroller!.GetComponent<Engine.ScrollView>()!;
        var left = -view.Content!.Transform.AnchoredPosition.X;
        // A page counts as seen if it overlaps the view by more than 1. With pages 720 wide at 0,
        // 720 and 1440 and left at 900, the distances are 900, 180 and 540, so the last two are
        // listed.
        return string.Join(", ", Enumerable.Range(0, 3).Select(Page)
            .Where(page => Math.Abs(page.Transform.AnchoredPosition.X - left) < page.Transform.Rect.Width - 1)
            .Select(page => $"{page.Name} {page.GetComponent<OpacityGroup>()!.Opacity}"));
    }
}
