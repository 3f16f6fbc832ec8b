/*
 * Checks how a fixed set of elements is moved along to show 28 items, and where scrolling comes to
 * rest. The constructor gives the list its data, initializes it and lets it lay itself out. Tests
 * then set ContentAnchoredPosition or call the controller's methods; the position changes within
 * the call, but Items is right only after a short wait.
 */
using Brannock.ScrollView;
using Engine;
using Engine.Tests;
using Xunit;

namespace Client.Tests;

/// <summary>Elements 120 high with three numbers each, in a view of one element.</summary>
public class ScrollViewControllerTests
{
    private readonly ControlScreen screen = new();
    private readonly ScrollViewController list;
    private readonly Engine.ScrollView view;

    public ScrollViewControllerTests()
    {
        Assert.Empty(GameTemplates.Errors);
        list = new GameTemplates().Get<SceneObject>("ElementList").Copy(screen.Canvas).GetComponent<ScrollViewController>()!;
        view = list.GetComponent<Engine.ScrollView>()!;
        // Data comes before Initialize. 28 items at three each need ten elements, the last of
        // which holds only item 27.
        list.SetData(new IntScrollData([.. Enumerable.Range(0, 28)]), 28, true);
        list.Initialize(null);
        screen.Play("wait 0.05");
    }

    [Fact]
    public void ElementsMoveAlong()
    {
        Assert.Equal((9, 1200f), (list.MaxScrollElementIndex, view.Content!.Transform.Rect.Height));
        // Five elements of three are reused. At the start one of them waits above the first, with
        // the indexes -3 to -1, which are hidden because they have no data.
        Assert.Equal("-3- -2- -1- 0 1 2 3 4 5 6 7 8 9 10 11", Items());
        list.ContentAnchoredPosition = -700;
        screen.Wait(0.05f);
        // 700 / 120 is 5.83, so element 5 is at the top, and the one waiting above it begins with
        // item 12.
        Assert.Equal("12 13 14 15 16 17 18 19 20 21 22 23 24 25 26", Items());
        list.SkipToLastElement();
        screen.Wait(0.05f);
        // Items 28 and 29 are the empty places of the last element; the rest of the hidden ones
        // lie beyond the end.
        Assert.Equal("21 22 23 24 25 26 27 28- 29- 30- 31- 32- 33- 34- 35-", Items());
        Assert.Equal(9, list.DisplayedElementIndex);
    }

    /// <summary>Positions grow below 0 as the list scrolls on; an element is 120 long.</summary>
    [Theory]
    [InlineData(-240, -290, -240)]
    [InlineData(-240, -310, -360)]
    [InlineData(-240, -190, -240)]
    [InlineData(-240, -170, -120)]
    public void ADragEndsAtAWholeElement(float begin, float end, float rest)
    {
        list.ContentAnchoredPosition = end;
        // A drag of 50 either way falls back to where it began, one of 70 goes on by a whole
        // element.
        list.ChangeElementPosition(begin, end);
        Assert.Equal(rest, list.ContentAnchoredPosition);
    }

    [Theory]
    [InlineData(-130, -120)]
    [InlineData(-190, -240)]
    [InlineData(-180, -120)]
    public void TheNearestElementComesToRest(float position, float rest)
    {
        list.ContentAnchoredPosition = position;
        // -180 lies exactly between two elements and goes back to -120, towards the start.
        list.AdjustElementPosition();
        Assert.Equal(rest, list.ContentAnchoredPosition);
        list.SkipToNextElement();
        Assert.Equal(rest - 120, list.ContentAnchoredPosition);
        list.SkipToPrevElement();
        list.SkipToPrevElement();
        list.SkipToPrevElement();
        // One step on and three back make rest + 240, but the list stops at 0: from -120 the sum
        // would be 120.
        Assert.Equal(Math.Min(0, rest + 240), list.ContentAnchoredPosition);
    }

    [Fact]
    public void AHandScrollsElementByElement()
    {
        screen.Play("down 0 -50 | move 0 -40 | move 0 40, up 0 40 | wait 0.2");
        Assert.Equal(-120, list.ContentAnchoredPosition);
    }

    /// <summary>The items from the top; "-" marks those that are hidden.</summary>
    private string Items() => string.Join(' ', view.Content!.GetComponentsBelow<NumberItem>(true)
        .OrderByDescending(item => item.SceneObject.Parent!.Transform.AnchoredPosition.Y).ThenBy(item => item.Index)
        .Select(item => item.Index + (item.SceneObject.IsActive ? "" : "-")));
}
