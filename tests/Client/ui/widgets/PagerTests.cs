/*
 * Plays swipes on pagers and checks which banner comes to rest and which changes are reported.
 * Open copies a page, prepares and fills the pager inside it, and returns both, so that a test can
 * also see whether the page moved instead. LoopPage goes round at its ends, while BannerList stops
 * there. Shown reads the resting banner from positions, independently of the events that the pager
 * raises.
 */
using Brannock.AdvScroll;
using Engine;
using Engine.Tests;
using Xunit;

namespace Client.Tests;

/// <summary>Banners, 600 wide, at the top of a page that scrolls up and down.</summary>
public class PagerTests
{
    /// <summary>
    /// Ends at the same x as SlowShortDrag but without a pause, so the two differ in speed and not
    /// in distance. The 5 units upwards keep the swipe from being perfectly level.
    /// </summary>
    private const string SwipeOn = "down 200 300 | move 150 300 | move 50 300 | move -20 305, up -20 305 | wait 0.7";
    private const string SwipeBack = "down -200 300 | move -150 300 | move -50 300 | move 20 305, up 20 305 | wait 0.7";
    private const string SlowShortDrag = "down 200 300 | move 150 300 | wait 0.8 | move -20 300, up -20 300 | wait 0.7";
    /// <summary>
    /// Covers 330 after its first move, more than half of a banner's 600, so it turns the page
    /// without any speed. SlowShortDrag covers 170 and falls back.
    /// </summary>
    private const string SlowLongDrag = "down 200 300 | move 150 300 | wait 0.8 | move -180 300, up -180 300 | wait 0.7";

    private readonly ControlScreen screen = new();
    private readonly GameTemplates templates = new();

    [Theory]
    [InlineData("LoopPage", 5, SwipeOn, "0>1", 1)]
    [InlineData("LoopPage", 5, SwipeOn + " | " + SwipeOn + " | " + SwipeBack, "0>1 1>2 2>1", 1)]
    [InlineData("LoopPage", 5, SwipeBack, "0>4", 4)]
    [InlineData("LoopPage", 5, SlowShortDrag, "", 0)]
    [InlineData("LoopPage", 5, SlowLongDrag, "0>1", 1)]
    [InlineData("LoopPage", 1, SwipeOn, "", 0)]
    [InlineData("LoopPage", 0, SwipeOn + " | " + SwipeBack, "", -1)]
    [InlineData("BannerList", 5, SwipeOn + " | " + SwipeOn + " | " + SwipeOn + " | " + SwipeOn + " | " + SwipeOn, "0>1 1>2 2>3 3>4", 4)]
    [InlineData("BannerList", 5, SwipeBack, "", 0)]
    [InlineData("BannerList", 5, SlowShortDrag, "", 0)]
    [InlineData("BannerList", 1, SwipeOn + " | " + SwipeBack, "", 0)]
    [InlineData("BannerList", 0, SwipeOn, "", -1)]
    public void ASwipeChangesOneBanner(string template, int count, string play, string changes, int shown)
    {
        var (page, pager) = Open(template, count);
        var heard = new List<string>();
        var completed = new List<string>();
        pager.OnItemChangeDetected += (now, old) => heard.Add($"{old}>{now}");
        pager.OnItemChangeCompleted += (now, old) => completed.Add($"{old}>{now}");
        screen.Play(play);
        Assert.Equal(changes, string.Join(' ', heard));
        // Each change detected must also be completed, in the same order, by the time the play is
        // over.
        Assert.Equal(heard, completed);
        Assert.Equal(shown, Shown(pager));
        // Still at the top: a sideways swipe must not scroll the page around the pager.
        Assert.Equal(1, page.VerticalPosition, 3);
    }

    [Theory]
    [InlineData("LoopPage", 5)]
    [InlineData("BannerList", 1)]
    public void ADragUpBelongsToThePage(string template, int count)
    {
        var (page, pager) = Open(template, count);
        // The first move, 5 across and 20 up, settles the direction. The page then follows by 450
        // - 270 = 180, and the later 95 sideways do not turn the banner.
        screen.Play("down 0 250 | move 5 270 | move 60 350 | move 100 450");
        Assert.Equal(180, page.Content!.Transform.AnchoredPosition.Y, 1);
        screen.Play("up 100 450 | wait 1");
        Assert.Equal(0, Shown(pager));
        page.VerticalPosition = 1;
        screen.Play("wheel 0 300 -1 | wait 1");
        Assert.Equal(120, page.Content.Transform.AnchoredPosition.Y, 1);
    }

    [Fact]
    public void BannersChangeByThemselvesAndFollowTheirData()
    {
        // Auto is set before OnInit, and the pager starts without banners, so turning has to begin
        // with data that comes later through OnRefresh.
        var (_, pager) = Open("LoopPage", 0, pager => pager.Auto = true);
        pager.OnRefresh(Numbers(3));
        screen.Wait(0.1f);
        Assert.Equal(0, Shown(pager));
        var changes = new List<int>();
        pager.OnItemChangeCompleted += (now, _) => changes.Add(now);
        screen.Play("wait 14 | " + SwipeOn);
        // The swipe accounts for one change; the other four came by themselves within 14 seconds,
        // going from 2 round to 0.
        Assert.Equal([1, 2, 0, 1, 2], changes);
    }

    [Fact]
    public void PagesWrittenByHandTurnToo()
    {
        var pager = templates.Get<SceneObject>("HandmadePager").Copy(screen.Canvas).GetComponent<AdvScrollView>()!;
        var changes = new List<int>();
        pager.OnItemChangeCompleted += (now, _) => changes.Add(now);
        // This pager gets no OnInit and lies at another height, so the swipes are moved from y 300
        // to 0. Two of the three turn a page; the last finds the end.
        screen.Play("wait 0.1 | " + string.Join(" | ", Enumerable.Repeat(SwipeOn.Replace("300", "0").Replace("305", "5"), 3)));
        Assert.Equal(3, pager.Count);
        Assert.Equal([1, 2], changes);
        // Two pages of 600 to the left.
        Assert.Equal(-1200, pager.GetComponent<ScrollView>()!.Content!.Transform.AnchoredPosition.X);
        pager.MoveToFirst();
        screen.Wait(0.7f);
        Assert.Equal([1, 2, 0], changes);
    }

    private static AdvScrollData Numbers(int count) => AdvScrollUtility.GetScrollData(Enumerable.Range(0, count).ToList());

    /// <summary>The number of the banner that fills the view; -1 for none.</summary>
    private static int Shown(AdvScrollView pager)
    {
        var place = pager.GetComponent<ScrollView>()!.Content!.Transform.AnchoredPosition.X;
        // A banner fills the view when its place and that of the content cancel out: banner 2 at
        // 1200 with the content at -1200. Halfway between two banners none matches, and the answer
        // is -1.
        return pager.GetComponentsBelow<NumberUpdater>().Find(banner => Math.Abs(banner.Transform.AnchoredPosition.X + place) < 0.5f)?.Number ?? -1;
    }

    private (ScrollView Page, AdvScrollView Pager) Open(string template, int count, Action<AdvScrollView>? prepare = null)
    {
        Assert.Empty(GameTemplates.Errors);
        var page = templates.Get<SceneObject>(template).Copy(screen.Canvas);
        var pager = page.GetComponentBelow<AdvScrollView>()!;
        // Runs before OnInit, so that the settings are in place when the pager starts.
        prepare?.Invoke(pager);
        pager.OnInit(Numbers(count));
        screen.Play("wait 0.05");
        return (page.GetComponent<ScrollView>()!, pager);
    }
}
