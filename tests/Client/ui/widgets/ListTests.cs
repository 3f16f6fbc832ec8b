/*
 * Drives list templates through a simulated screen and checks which numbers can be seen. Open
 * copies a template below the canvas, hands it the numbers from 0 up and waits for its rows;
 * Create only copies, for tests that give the data themselves. The tests then play input or move
 * the list by code, let time pass, and compare Visible with what they expect. Numbers gives item n
 * the value n, so a number seen is also an index.
 */
using System.Numerics;
using Brannock.AdvScroll;
using Brannock.UI;
using Engine;
using Engine.Tests;
using Xunit;

namespace Client.Tests;

public class ListTests
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so no test meets a screen that
    /// another has scrolled.
    /// </summary>
    private readonly ControlScreen screen = new();
    private readonly GameTemplates templates = new();

    [Fact]
    public void ALongListShowsTheRightItemInEveryRowAndFrame()
    {
        var list = Open("NumberList", 600);
        var content = list.GetComponent<ScrollView>()!.Content!;
        var rows = content.Children.ToArray();
        var updaters = rows.Select(row => row.GetComponent<NumberUpdater>()!).ToArray();
        var seen = new HashSet<int>();
        var wrong = new List<string>();
        var frames = 0;
        // Checking in the drawing phase catches a row that is wrong for a single frame, not only
        // one that is still wrong when the list has come to rest.
        screen.Stage.AddStep(FramePhase.Drawing, () =>
        {
            frames++;
            var top = content.Transform.AnchoredPosition.Y;
            for (var i = 0; i < 600; i++)
            {
                // A row is 90 high, with gaps of 10 and 20 above the first.
                var place = 20 + i * 100;
                // Skips items wholly outside the view, which is 800 high. With top at 250, item 1
                // ends at 210 and item 11 begins at 1120, so items 2 to 10 must be there.
                if (place + 90 <= top || place >= top + 800)
                    continue;
                seen.Add(i);
                // A count of 0 means a gap, and 2 means that a row was left behind. Positions fall
                // below 0 down the content, hence -place.
                if (updaters.Count(row => row.SceneObject.IsActive && row.Number == i && row.Transform.AnchoredPosition.Y == -place) != 1)
                    wrong.Add($"{i} in frame {frames} at {top}");
            }
        });

        foreach (var way in new[] { 1, -1 })
        {
            // VerticalPosition is 1 at the top and 0 at the end, so the list goes down and then
            // back. The limit of 600 strokes ends the loop should the list get stuck.
            for (var stroke = 0; stroke < 600 && (way > 0 ? list.GetComponent<ScrollView>()!.VerticalPosition > 0 : list.GetComponent<ScrollView>()!.VerticalPosition < 1); stroke++)
            {
                // Varies the speed between 20 and 199 a move, yet the same way in every run:
                // stroke 5 gives 20 + 185 % 180 = 25.
                var speed = 20 + stroke * 37 % 180;
                var from = way * -300;
                screen.Play($"down 0 {from} | move 0 {from + way * speed} | move 0 {from + way * speed * 2} | move 0 {from + way * speed * 3}, up 0 {from + way * speed * 3}");
                screen.Wait(stroke % 5 * 0.1f);
            }

            screen.Wait(1);
        }

        Assert.Empty(wrong);
        Assert.Equal(600, seen.Count);
        // The same row objects in the same order: 600 items have passed by reuse alone.
        Assert.Equal(rows, content.Children);
        Assert.True(frames > 500, $"{frames}");
    }

    [Fact]
    public void ScrollingMakesNoGarbage()
    {
        var list = Open("NumberList", 600);
        var queue = screen.Stage.Service<InputQueue>();
        // The drag is well under way before counting begins, so what its first frames allocate is
        // left out.
        screen.Play("down 0 0 | move 0 20 | move 0 900 | move 0 1300");
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
        {
            // Posts the event directly, since building a script string for Play would itself
            // allocate.
            queue.Post(new InputEvent(InputKind.PointerMove, new Vector2(360, 2000 + i * 40)));
            screen.Stage.Frame();
        }

        // Less than the smallest object a frame.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 2000);
        // Proves that the list really moved. Visible allocates, so it has to come after the
        // measurement.
        Assert.Contains(55, Visible(list));
    }

    [Fact]
    public void ElementsWaitBeforeAndBehindTheView()
    {
        var list = Open("PlainList", 100);
        Assert.Equal(Enumerable.Range(0, 8), list.Elements.Select(element => element.dataIndex));
        var view = list.GetComponent<CustomScrollRect>()!;
        view.UpdateContentAnchoredPosition(new Vector2(0, 1));
        screen.Wait(0.05f);
        // One unit down, the eight elements begin two rows before the view. Indexes -2 and -1 have
        // no data, so those two elements are switched off.
        Assert.Equal(Enumerable.Range(-2, 8), list.Elements.Select(element => element.dataIndex));
        Assert.Equal(2, list.Elements.Count(element => !element.SceneObject.ActiveSelf));
        view.UpdateContentAnchoredPosition(new Vector2(0, 100));
        screen.Wait(0.05f);
        Assert.Equal(Enumerable.Range(-1, 8), list.Elements.Select(element => element.dataIndex));

        // Of a long way, each row shows only where it ends.
        var before = Updates();
        view.SetNormalizedPosition(Vector2.Zero);
        screen.Wait(0.05f);
        Assert.Equal([95, 96, 97, 98, 99], Visible(list));
        // At least the 5 rows in view are updated, and at most all 8 elements once; the items
        // passed on the way cost nothing.
        Assert.InRange(Updates() - before, 5, 8);

        int Updates() => list.GetComponentsBelow<NumberUpdater>(true).Sum(updater => updater.Updates);
    }

    [Fact]
    public void AListFollowsItsData()
    {
        var list = Open("NumberList", 600);
        var empty = list.EmptyMessageObject!.SceneObject;
        Assert.False(empty.IsActive);
        list.MoveToLast();
        screen.Wait(1);
        Assert.Equal(599, Visible(list).Last());
        // The list stands at its end here, so with only 3 items left it must also come back to the
        // first.
        list.OnRefresh(Numbers(3));
        screen.Wait(0.05f);
        Assert.Equal([0, 1, 2], Visible(list));
        list.OnRefresh(Numbers(0));
        screen.Wait(0.05f);
        Assert.Empty(Visible(list));
        Assert.True(empty.IsActive);
        list.OnRefresh(Numbers(20));
        screen.Play("wait 0.05 | down 0 0 | move 0 20 | move 0 1500 | move 0 1500, up 0 1500 | wait 1");
        Assert.Equal((false, 19), (empty.IsActive, Visible(list).Last()));
        // A list that is set up ignores a second OnInit: the callback does not run, and the 20
        // items stay.
        list.OnInit(Numbers(5), () => Assert.Fail("A list begins once."));
        screen.Wait(0.05f);
        Assert.Equal(19, Visible(list).Last());
    }

    [Fact]
    public void AListMayBeSetUpWhileItsScreenIsHiddenAndGetOtherDataMeanwhile()
    {
        var hidden = screen.Make("Screen", width: 700, height: 900);
        hidden.SetActive(false);
        var list = Create("NumberList", hidden);
        var ready = 0;
        list.OnInit(Numbers(5), () => ready++);
        // The callbacks add 1 and 10, so the sum of 11 below means that both ran once, while the
        // screen was still hidden.
        list.OnInit(Numbers(40), () => ready += 10);
        list.OnRefresh(Numbers(50));
        Assert.Equal(0, ready);
        screen.Wait(0.05f);
        Assert.Equal(11, ready);
        hidden.SetActive(true);
        screen.Play("wait 0.05 | wheel 0 0 -100 | wait 1");
        // Items 42 to 49 are the end of the 50 from OnRefresh, so the last data given wins.
        Assert.Equal(Enumerable.Range(42, 8), Visible(list));
    }

    [Theory]
    [InlineData("GridList", "6 7")]
    [InlineData("LoopGrid", "6 7 0")]
    [InlineData("UnlimitedGrid", "6 7")]
    public void ARowOfSeveralItemsFillsUpAsTheListSays(string name, string shown)
    {
        var list = Open(name, 8);
        // A row is found by the index of its first item. Of 8 items only 6 and 7 are left for this
        // one; LoopGrid goes on with 0, the others stop.
        var row = list.Elements.First(element => element.dataIndex == 6);
        Assert.Equal(shown, string.Join(' ', row.GetComponentsBelow<NumberUpdater>().Select(updater => updater.Number)));
    }

    [Fact]
    public void RowsOfSeveralKindsTakeTurns()
    {
        var list = Open("MixedList", 10);
        var view = list.GetComponent<CustomScrollRect>()!;
        // Rows are 100 and 50 high in turn, with gaps of 10: five pairs make 850, less the gap
        // after the last row. An eleventh row brings that gap back and adds 100.
        Assert.Equal((100 + 10 + 50 + 10) * 5 - 10, view.Content!.Transform.Rect.Height);
        view.SetNormalizedPosition(Vector2.Zero);
        screen.Wait(0.05f);
        Assert.Equal([4, 5, 6, 7, 8, 9], Visible(list));
        Assert.All(list.Elements, element => Assert.Equal(element.dataIndex % 2 == 0 ? 100 : 50, element.Transform.Rect.Height));
        list.OnRefresh(Numbers(11));
        Assert.Equal(850 + 100, view.Content.Transform.Rect.Height);
    }

    [Fact]
    public void APagerInARowShowsTheListOfItsRow()
    {
        var list = Create("PagerList");
        // Row n holds a pager with the numbers 10n and 10n + 1, so a last digit of 1 means that
        // its second page shows.
        list.OnInit(AdvScrollUtility.GetScrollData(Enumerable.Range(0, 40).Select(row => AdvScrollUtility.GetScrollData(new List<int> { row * 10, row * 10 + 1 })).ToList()));
        screen.Play("wait 0.1 | down 200 200 | move 150 200 | move 0 200, up 0 200 | wait 1");
        Assert.Equal([1, 10, 20], Shown());
        screen.Play("wheel 0 0 -100 | wait 1");
        Assert.Equal([370, 380, 390], Shown());
        list.GetComponent<CustomScrollRect>()!.SetNormalizedPosition(Vector2.One);
        screen.Wait(0.2f);
        // The first row was swiped to 1, but after leaving the view and returning it starts at its
        // first page again.
        Assert.Equal([0, 10, 20], Shown());

        IEnumerable<int> Shown() => list.GetViewportOverlapElements(list.Elements).Cast<AdvScrollView>().SelectMany(Visible);
    }

    [Fact]
    public void AListMayBeAPartOfALongerPage()
    {
        var page = templates.Get<SceneObject>("SectionPage").Copy(screen.Canvas);
        var list = page.GetComponentBelow<VScroller>()!;
        list.OnInit(Numbers(100));
        screen.Wait(0.1f);
        Assert.Equal([0, 1, 2], Visible(list));
        screen.Play("down 0 0 | move 0 10 | move 0 260 | move 0 260 | wait 0.3 | up 0 260 | wait 0.1");
        Assert.Equal([0, 1, 2, 3, 4], Visible(list));
        page.GetComponent<CustomScrollRect>()!.ScrollToLast();
        screen.Wait(1);
        Assert.Equal([95, 96, 97, 98, 99], Visible(list));
    }

    [Fact]
    public void RowsMadeByHandCanBeFollowedToTheirEnd()
    {
        var list = Create("HandmadeList");
        list.OnInit();
        screen.Wait(0.1f);
        // The rows are added after OnInit and without telling the list, so MoveToLast has to find
        // the end from the content as it is then.
        for (var i = 0; i < 20; i++)
            templates.Get<SceneObject>("PlainRow").Copy(list.GetComponent<ScrollView>()!.Content);
        list.MoveToLast();
        screen.Wait(0.6f);
        Assert.Equal(1500, list.GetComponent<ScrollView>()!.Content!.Transform.AnchoredPosition.Y);
        list.MoveToFirst();
        screen.Wait(0.6f);
        Assert.Equal(0, list.GetComponent<ScrollView>()!.Content!.Transform.AnchoredPosition.Y);
    }

    private static AdvScrollData Numbers(int count) => AdvScrollUtility.GetScrollData(Enumerable.Range(0, count).ToList());

    /// <summary>The numbers that can be seen, from the first.</summary>
    private static IEnumerable<int> Visible(AdvScrollerBase list)
    {
        var view = list.GetComponentAbove<ScrollView>()!.Viewport!.Transform;
        // Sorted by number, not by place, so a comparison tells which numbers are in view but not
        // that they stand in order.
        return list.GetComponentsBelow<NumberUpdater>().Where(row => row.SceneObject.IsActive && IsIn(row.Transform, view)).Select(row => row.Number).Order();
    }

    private static bool IsIn(Transform part, Transform view)
    {
        // Brings two corners into the view's own space and takes 1 off each side, so a row that
        // only touches the edge, or reaches in by 0.5, does not count as seen.
        var min = view.ToLocal(part.ToWorld(new Vector3(part.Rect.Min, 0)));
        var max = view.ToLocal(part.ToWorld(new Vector3(part.Rect.Max, 0)));
        return new Rect(min.X + 1, min.Y + 1, max.X - min.X - 2, max.Y - min.Y - 2).Overlaps(view.Rect);
    }

    private AdvScrollView Create(string name, SceneObject? parent = null)
    {
        // Broken templates are reported here by name of their error, before they can surface as a
        // missing component further on.
        Assert.Empty(GameTemplates.Errors);
        return templates.Get<SceneObject>(name).Copy(parent ?? screen.Canvas).GetComponent<AdvScrollView>()!;
    }

    private AdvScrollView Open(string name, int count)
    {
        var list = Create(name);
        list.OnInit(Numbers(count));
        screen.Play("wait 0.05");
        return list;
    }
}
