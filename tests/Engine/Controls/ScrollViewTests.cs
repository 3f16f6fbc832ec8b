/*
 * Drives scroll views with scripted touches and wheel turns and checks where their content ends
 * up. The constructor nests a vertical list in a page that scrolls sideways, so the cases can tell
 * which of the two takes a gesture. A table of moves feeds one theory; the facts after it cover
 * flicks, change reports, scroll bars and memory. xUnit builds a new instance for each case, so a
 * case may change the list without touching the next one.
 */
using System.Numerics;
using Xunit;

namespace Engine.Tests;

/// <summary>A list, 400 high, of 1000 high content in a page that scrolls to the side and is 1200 wide behind 600.</summary>
public class ScrollViewTests
{
    /// <summary>
    /// Expected positions are fractions of the way: vertically 1 is the top and 0 the bottom,
    /// sideways 0 is the left edge. Both ways are 600 long (1000 - 400 and 1200 - 600). The move
    /// that starts a drag is not counted, so a finger going from 20 to 140 shifts content by 120; a
    /// wheel step of 1 makes 120 as well. Nine steps down would be 1080 but stop at 600, so one
    /// step back gives 120 / 600.
    /// </summary>
    private static readonly Dictionary<string, (Action<ScrollViewTests> Play, float List, float Page)> moves = new()
    {
        ["the content follows the finger"] = (test => test.screen.Play("down 0 0 | move 0 20 | move 0 140"), 1 - 120 / 600f, 0),
        ["a drag to the side belongs to the page around"] = (test => test.screen.Play("down 0 0 | move -20 5 | move -140 200"), 1, 120 / 600f),
        ["unless the list keeps it"] = (
            test =>
            {
                // The finger leaves to the side here too, yet the list takes the drag and uses
                // only its upward part, 125 - 5 = 120.
                test.list.SharesDrags = false;
                test.screen.Play("down 0 0 | move -20 5 | move -140 125");
            },
            1 - 120 / 600f,
            0),
        ["a switched-off list leaves the hand to the page, and still obeys code"] = (
            test =>
            {
                // The drag has no sideways part, so the page's 120 / 600 comes from the wheel
                // alone: a page that scrolls only sideways turns the wheel into sideways movement.
                test.list.Enabled = false;
                test.screen.Play("down 0 0 | move 0 20 | move 0 140, up 0 140 | wheel 0 0 -1 | wait 0.5");
                test.list.VerticalPosition = 0.25f;
                test.screen.Play("wait 0.5");
            },
            0.25f,
            120 / 600f),
        ["the wheel goes to whoever scrolls up and down"] = (test => test.screen.Play("wheel 0 0 -1 | wait 1"), 1 - 120 / 600f, 0),
        ["the wheel stops at the end"] = (test => test.screen.Play("wheel 0 0 -9, wheel 0 0 1 | wait 1"), 120 / 600f, 0),
        ["a clamped list ends hard"] = (
            test =>
            {
                test.list.Movement = ScrollMovement.Clamped;
                test.screen.Play("down 0 0 | move 0 -20 | move 0 -300");
            },
            1,
            0),
        ["an elastic one gives way and springs back"] = (
            test =>
            {
                test.screen.Play("down 0 0 | move 0 -20 | move 0 -300");
                // Checked while the finger is still down. Without resistance, the 280 after the
                // first move would give 1 + 280 / 600, about 1.47.
                Assert.InRange(test.list.VerticalPosition, 1.1f, 1.3f);
                test.screen.Play("up 0 -300 | wait 1");
            },
            1,
            0),
        ["a free one stays beyond its end"] = (
            test =>
            {
                test.list.Movement = ScrollMovement.Free;
                test.list.VerticalPosition = 1.25f;
                test.screen.Play("wait 0.5");
            },
            1.25f,
            0),
        ["a hidden list is moved when it shows and has its rows"] = (
            test =>
            {
                test.list.SceneObject.SetActive(false);
                test.list.Content!.AddComponent<SizeFitter>().Vertical = FitMode.Preferred;
                test.list.Content.AddComponent<VerticalGroup>();
                test.screen.Make("Row", test.list.Content, height: 3000);
                // Set while the list is inactive and before a layout has given the content its
                // height. The value must read back at once and be applied later to the real
                // height: 3000 - 400 leaves a way of 2600, and 0.2 from the bottom is 0.8 of it
                // from the top.
                test.list.VerticalPosition = 0.2f;
                Assert.Equal(0.2f, test.list.VerticalPosition);
                test.list.SceneObject.SetActive(true);
                test.screen.Play("wait 0.1");
                Assert.Equal(2600 * 0.8f, test.list.Content.Transform.AnchoredPosition.Y, 1);
            },
            0.2f,
            0),
        ["content that grows during a drag stays under the finger"] = (
            test =>
            {
                test.screen.Play("down 0 0 | move 0 20 | move 0 80");
                test.list.Content!.Transform.SizeDelta += new Vector2(0, 500);
                test.list.Content.Transform.AnchoredPosition += new Vector2(0, 500);
                // The start of the drag has to shift with the content, or the next move would
                // reckon from the old start and jump back by 500. The finger adds 120 to the 500,
                // and the way is now 1500 - 400, hence 620 / 1100.
                test.list.DragStartPosition += new Vector2(0, 500);
                test.screen.Play("move 0 140 | wait 0.5 | up 0 140 | wait 1");
            },
            1 - 620 / 1100f,
            0),
    };

    private readonly ControlScreen screen = new();
    private readonly ScrollView page;
    private readonly Counted list;

    public ScrollViewTests()
    {
        // The page comes first because the list is placed in its content. The pivots hold the
        // page's content at its left edge and the list's at its top, which gives the starting
        // positions 0 and 1.
        page = Make<ScrollView>("Page", screen.Canvas, new Vector2(600, 600), new Vector2(1200, 600), new Vector2(0, 1));
        page.Horizontal = true;
        page.Vertical = false;
        list = Make<Counted>("List", page.Content!, new Vector2(1200, 400), new Vector2(1200, 1000), new Vector2(0.5f, 1));
        screen.Play("wait 0.05");
    }

    /// <summary>
    /// Only the names go to the theory; the test looks up the delegate and the expected values by
    /// name.
    /// </summary>
    public static TheoryData<string> Moves => [.. moves.Keys];

    [Theory]
    [MemberData(nameof(Moves))]
    public void TheContentGoesWhereItIsMoved(string name)
    {
        moves[name].Play(this);
        Assert.Equal(moves[name].List, list.VerticalPosition, 3);
        Assert.Equal(moves[name].Page, page.HorizontalPosition, 3);
    }

    [Fact]
    public void ItRunsOnAfterAFlickUntilItIsTouched()
    {
        screen.Play("down 0 0 | move 0 20 | move 0 50 | move 0 80 | move 0 110, up 0 110");
        var released = list.VerticalPosition;
        // Velocity is that of the content: upwards is positive, while the position falls towards
        // 0.
        Assert.True(list.Velocity.Y > 500);
        screen.Play("wait 0.2");
        var running = list.VerticalPosition;
        Assert.True(running < released - 0.1f);
        // A touch without a move must stop the run, so the position stays where it was to two
        // decimals.
        screen.Play("down 0 0 | wait 0.2");
        Assert.Equal(running, list.VerticalPosition, 2);
    }

    [Fact]
    public void ChangesAreToldOnceAFrame()
    {
        var told = new List<float>();
        var row = Make<Counted>("Late", screen.Canvas, new Vector2(100, 100), new Vector2(100, 300), new Vector2(0.5f, 1));
        row.Changed.Add(position => told.Add(position.Y));
        screen.Play("wait 0.1");
        // The first frame reports the starting position, although nobody has moved the content.
        Assert.Equal([1], told);
        row.VerticalPosition = 0.7f;
        row.VerticalPosition = 0.5f;
        Assert.Equal([1], told);
        screen.Play("wait 0.1");
        // Of two changes within a frame only the last value is told, and not before the frame
        // runs.
        Assert.Equal([1, 0.5f], told);
        // Growth keeps the content's offset and so changes the fraction: 0.5 of a way of 200 is
        // 100 from the top, and 1 - 100 / 400 is 0.75.
        row.Content!.Transform.SizeDelta = new Vector2(100, 500);
        screen.Play("wait 0.1");
        Assert.Equal([1, 0.5f, 0.75f], told);
        // As many placings as assignments above: the growth is reported without placing the
        // content again.
        Assert.Equal(2, row.Placings);
    }

    [Fact]
    public void BarsShowAndMoveThePosition()
    {
        var bar = screen.Make("Bar", x: 340, width: 20, height: 400);
        bar.AddComponent<TouchArea>();
        // The handle is made without a size, so the height of 160 checked below is the bar's
        // doing: 400 / 1000 of a track of 400.
        var handle = screen.Make("Handle", screen.Make("Track", bar, width: 20, height: 400), width: 0, height: 0);
        list.VerticalBar = bar.AddComponent<ScrollBar>();
        list.VerticalBar.IsVertical = true;
        screen.Play("wait 0.05");
        Assert.Equal((1, 0.4f), (list.VerticalBar.Value, list.VerticalBar.Size));
        Assert.Equal(160, handle.Transform.Rect.Height, 3);

        // The handle's middle, at the top of the track, is at 120; the way is 240.
        screen.Play("down 340 120 | move 340 60, up 340 60 | wait 0.5");
        // 60 of the 240 is a quarter of the way down from 1.
        Assert.Equal(0.75f, list.VerticalPosition, 3);
        // Content of 300 fits into the 400 of the list, so there is nothing to scroll and the
        // bar's object is switched off.
        list.Content!.Transform.SizeDelta = new Vector2(100, 300);
        screen.Play("wait 0.05");
        Assert.False(bar.IsActive);
    }

    [Fact]
    public void ScrollingMakesNoGarbage()
    {
        var queue = screen.Stage.Service<InputQueue>();
        screen.Play("down 0 0 | move 0 20 | move 0 40 | move 0 60");
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
        {
            // Events go straight into the queue, so that no script is read while memory is
            // counted. Height 700 is where the script's 60 left the finger, which puts the
            // script's zero at 640. The last event, at 799, is thus 159 up, less the 20 that
            // started the drag: 139.
            queue.Post(new InputEvent(InputKind.PointerMove, new Vector2(360, 700 + i)));
            screen.Stage.Frame();
        }

        // Less than the smallest object a frame.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 2000);
        Assert.Equal(1 - 139 / 600f, list.VerticalPosition, 3);
    }

    private T Make<T>(string name, SceneObject parent, Vector2 size, Vector2 contentSize, Vector2 pivot)
        where T : ScrollView
    {
        var made = screen.Make(name, parent, width: size.X, height: size.Y);
        made.AddComponent<TouchArea>();
        var content = screen.Make("Content", screen.Make("Viewport", made, width: size.X, height: size.Y));
        // With both anchors and the pivot on one point, SizeDelta is the size itself and
        // AnchoredPosition the distance from that edge.
        content.Transform.Pivot = content.Transform.AnchorMin = content.Transform.AnchorMax = pivot;
        content.Transform.SizeDelta = contentSize;
        // Added last, when viewport and content already stand below it: nothing here assigns
        // Content, yet callers read it right away.
        return made.AddComponent<T>();
    }

    /// <summary>
    /// Counts the calls that place content and otherwise behaves like its base.
    /// </summary>
    private sealed class Counted : ScrollView
    {
        public int Placings { get; private set; }

        protected override void SetContentPosition(Vector2 anchoredPosition)
        {
            Placings++;
            base.SetContentPosition(anchoredPosition);
        }
    }
}
