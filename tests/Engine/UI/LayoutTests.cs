/*
 * Checks where layout groups put their children, how sizes that depend on each other settle, what
 * is laid out anew, and when areas report overlaps. The tests build rectangles below one canvas,
 * then either run a frame or call Layout.ForceNow, and read the result as text through Place.
 * Wrapped and Counting are small components of the tests: the first has a height that depends on
 * its width, the second counts the layout calls that reach it. Counts and heard events are emptied
 * when read, so a result covers just the time since the last reading.
 */
using System.Numerics;
using Xunit;

namespace Engine.Tests;

public class LayoutTests
{
    /// <summary>
    /// Field initialisers run in the order of the text, so the stage exists before the canvas,
    /// which is made without naming a stage.
    /// </summary>
    private readonly Stage stage = new(new SteppedTime());
    private readonly SceneObject canvas = new("Canvas");

    public LayoutTests()
    {
        canvas.AddComponent<Canvas>();
    }

    /// <summary>Three children of 20 x 10, 30 x 10 and 40 x 20 in a group of 200 x 100; expected are their left and upper edges and sizes.</summary>
    [Theory]
    [InlineData("row", "", "0 0 20 10, 20 0 30 10, 50 0 40 20")]
    [InlineData("row", "spacing padding", "5 10 20 10, 32 10 30 10, 69 10 40 20")]
    [InlineData("row", "spacing center", "48 45 20 10, 75 45 30 10, 112 40 40 20")]
    [InlineData("row", "right-bottom padding", "97 70 20 10, 117 70 30 10, 147 60 40 20")]
    [InlineData("row", "expand", "0 0 20 10, 56.667 0 30 10, 123.333 0 40 20")]
    [InlineData("column", "spacing center", "90 23 20 10, 85 40 30 10, 80 57 40 20")]
    [InlineData("column", "control", "0 0 20 10, 0 10 30 10, 0 20 40 20")]
    [InlineData("column", "control expand", "0 0 200 30, 0 30 200 30, 0 60 200 40")]
    [InlineData("column", "narrow spacing center", "0 0 20 10, 0 17 30 10, 0 34 40 20")]
    [InlineData("grid", "spacing", "0 0 50 40, 57 0 50 40, 114 0 50 40")]
    [InlineData("grid", "two-columns center", "50 10 50 40, 100 10 50 40, 50 50 50 40")]
    [InlineData("grid", "two-rows by-column", "0 0 50 40, 0 40 50 40, 50 0 50 40")]
    public void GroupsArrange(string kind, string options, string expected)
    {
        // The options are single words to look up; an empty string gives a set in which none of
        // them is found.
        var set = options.Split(' ').ToHashSet();
        // The narrow group is 30 high, while its column needs 10 + 10 + 20 and two gaps of 7, that
        // is 54. It is expected to start at the upper edge and to run over below.
        var group = Make("Group", canvas, 200, set.Contains("narrow") ? 30 : 100);
        LayoutGroup layout = kind switch
        {
            "row" => group.AddComponent<HorizontalGroup>(),
            "column" => group.AddComponent<VerticalGroup>(),
            _ => group.AddComponent<GridGroup>(),
        };
        // The sides are left, upper, right and lower: the padded row starts at 5 10, and aligned
        // to the lower right it ends at 200 - 13 = 187 and 100 - 20 = 80.
        layout.Padding = set.Contains("padding") ? new Sides(5, 10, 13, 20) : default;
        // "narrow" is asked for first, so the case that names both narrow and center is aligned to
        // the left.
        layout.Alignment = set.Contains("narrow") ? ChildAlignment.Left : set.Contains("center") ? ChildAlignment.Center : set.Contains("right-bottom") ? ChildAlignment.BottomRight : default;
        if (layout is StackGroup stack)
        {
            stack.Spacing = set.Contains("spacing") ? 7 : 0;
            stack.ControlsWidth = stack.ControlsHeight = set.Contains("control");
            // Expanding shares the spare room equally. The row has 200 - 90 = 110 left, 36.667 for
            // each child, so the second starts at 56.667. A controlled column has 60 left and
            // makes its children 30, 30 and 40 high.
            stack.ExpandsWidth = stack.ExpandsHeight = set.Contains("expand");
        }
        else if (layout is GridGroup grid)
        {
            grid.CellSize = new Vector2(50, 40);
            grid.Spacing = set.Contains("spacing") ? new Vector2(7, 7) : default;
            // Two centred columns of 50 leave 100 of the width, so the grid starts at 50; two rows
            // of 40 leave 20 of the height, so it starts at 10.
            grid.Constraint = set.Contains("two-columns") ? GridConstraint.FixedColumns : set.Contains("two-rows") ? GridConstraint.FixedRows : default;
            grid.StartAxis = set.Contains("by-column") ? Axis.Vertical : Axis.Horizontal;
        }

        foreach (var (width, height) in new[] { (20, 10), (30, 10), (40, 20) })
        {
            var child = Make("Child", group, width, height);
            var wish = child.AddComponent<LayoutElement>();
            // The wish equals the child's own size, so a group that controls sizes without
            // expanding gives the same sizes as one that doesn't control them.
            wish.PreferredWidth = width;
            wish.PreferredHeight = height;
        }

        // What is not there takes no room.
        Make("Hidden", group, 500, 500).SetActive(false);
        Make("Ignored", group, 500, 500).AddComponent<LayoutElement>().IgnoresLayout = true;
        SceneObject.CreateTemplatePart("Template", group, true).Transform.IsRect = true;
        Make("Gone", group, 500, 500).Destroy();
        stage.Frame();

        // The three measured children were added first. The large ones behind them would shift
        // centred and expanded results if they were counted.
        Assert.Equal(expected, string.Join(", ", group.Children.Take(3).Select(child => Place(group, child))));
    }

    [Fact]
    public void SizesThatFollowFromEachOtherAreFinalAtOnce()
    {
        // A list that is as high as its rows, which are as high as their texts, which wrap.
        var list = Make("List", canvas, 300, 0);
        var column = list.AddComponent<VerticalGroup>();
        column.Spacing = 10;
        column.ControlsWidth = column.ExpandsWidth = true;
        list.AddComponent<SizeFitter>().Vertical = FitMode.Preferred;
        var rows = new List<SceneObject>();
        for (var i = 0; i < 2; i++)
        {
            var row = Make("Row", list, 10, 10);
            var group = row.AddComponent<VerticalGroup>();
            // Two numbers mean 50 on the left and right and 5 above and below, which leaves a text
            // 300 - 100 = 200 of the width.
            group.Padding = new Sides(50, 5);
            group.ControlsWidth = group.ControlsHeight = group.ExpandsWidth = true;
            row.AddComponent<SizeFitter>().Vertical = FitMode.Preferred;
            Make("Text", row, 0, 0).AddComponent<Wrapped>().Letters = 30 + i * 30;
            rows.Add(row);
        }

        // 30 letters need two lines, so the first row is 40 + 10 = 50 high; 60 letters need three,
        // which makes 70. With the gap of 10 the list is 130 high. One call has to settle all of
        // it, with no frame run.
        Layout.ForceNow(list);
        // 20 letters of 10 units fit beside the padding; a line is 20 high.
        Assert.Equal(["0 0 300 50", "0 60 300 70"], rows.Select(row => Place(list, row)));
        Assert.Equal(130, list.Transform.Rect.Height);

        rows[0].GetComponentBelow<Wrapped>()!.Letters = 100;
        // The call names just the row, but its new height of 5 * 20 + 10 = 110 must also move the
        // second row, so the change has to reach the list above.
        Layout.ForceNow(rows[0]);
        Assert.Equal(["0 0 300 110", "0 120 300 70"], rows.Select(row => Place(list, row)));

        rows[0].Destroy();
        Layout.ForceNow(list);
        Assert.Equal(70, list.Transform.Rect.Height);

        // A real text, which has no spaces to wrap at.
        var label = Make("Label", rows[1], 0, 0).AddComponent<Label>();
        label.Text = string.Concat(Enumerable.Repeat("カードを集めて", 10));
        Layout.ForceNow(list);
        Assert.True(label.LineCount > 1);
        // The label shares the second row with 60 letters, so the list is 60 + 10 and the label's
        // height. HeightAt is asked for the 200 that the padding leaves.
        Assert.Equal(label.HeightAt(200), label.Transform.Rect.Height, 3);
        Assert.Equal(70 + label.Transform.Rect.Height, list.Transform.Rect.Height, 3);

        // Hidden, the list still knows what it would need.
        list.SetActive(false);
        var needed = column.PreferredHeight;
        // The new child adds its height of 30 and a gap of 10. The column has to see it although
        // no layout runs on a hidden list.
        Make("Late", list, 10, 30);
        Assert.Equal(needed + 40, column.PreferredHeight, 3);
    }

    [Fact]
    public void SwitchedOffALayoutFinishesFirstAndThenLeavesTheChildrenAlone()
    {
        var group = Make("Group", canvas, 200, 100);
        var row = group.AddComponent<HorizontalGroup>();
        var a = Make("A", group, 20, 10);
        var b = Make("B", group, 20, 10);
        // No frame has run yet, so the children are still waiting to be placed. Switching the row
        // off must do that work first, or B would not be at 20.
        row.Enabled = false;
        Assert.Equal("20 0 20 10", Place(group, b));
        // Hiding A would bring B to 0 if the row were on; it does so further down, once the row is
        // switched on again.
        a.SetActive(false);
        stage.Frame();
        Assert.Equal("20 0 20 10", Place(group, b));
        row.Enabled = true;
        stage.Frame();
        Assert.Equal("0 0 20 10", Place(group, b));

        // A component that is gone counts no more than one that is switched off.
        a.SetActive(true);
        var ignored = a.AddComponent<LayoutElement>();
        ignored.IgnoresLayout = true;
        stage.Frame();
        // Destroying the element must itself cause a new layout: B had moved to 0 while A was
        // ignored and has to return to 20.
        ignored.Destroy();
        stage.Frame();
        Assert.Equal("20 0 20 10", Place(group, b));
    }

    [Fact]
    public void OnlyWhatHasChangedIsReckonedAnew()
    {
        var outer = Make("Outer", canvas, 400, 400);
        outer.AddComponent<VerticalGroup>();
        var counts = new List<Counting>();
        for (var i = 0; i < 3; i++)
        {
            var part = Make($"{i}", outer, 100, 100);
            var wide = Make("Wide", part, 0, 0);
            // Stretched anchors tie its size to the part above it, so a new size of the part has
            // to reach the counter.
            wide.Transform.AnchorMin = Vector2.Zero;
            wide.Transform.AnchorMax = Vector2.One;
            counts.Add(wide.AddComponent<Counting>());
        }

        stage.Frame();
        Assert.All(counts, count => Assert.True(count.Take() > 0));
        stage.Frame();
        Assert.All(counts, count => Assert.Equal(0, count.Take()));

        // A new size reaches those that stretch with it, and only them.
        counts[1].SceneObject.Parent!.Transform.SetSize(new Vector2(100, 150));
        stage.Frame();
        // Both directions of the layout add to the count, so it is cut to 1 and tells just whether
        // the part was visited. The third part is pushed down by the second, but keeps its size
        // and must not be counted.
        Assert.Equal([0, 1, 0], counts.Select(count => Math.Min(1, count.Take())));

        // What changes while it is hidden is caught up with when it is shown.
        outer.SetActive(false);
        stage.Frame();
        counts[2].SceneObject.Parent!.Transform.SetSize(new Vector2(50, 50));
        stage.Frame();
        // Neither hiding nor a new size while hidden may cause layout calls; the work waits until
        // the object is shown.
        Assert.All(counts, count => Assert.Equal(0, count.Take()));
        outer.SetActive(true);
        stage.Frame();
        Assert.True(counts[2].Take() > 0);
    }

    [Fact]
    public void AreasHearOfZonesThatTheyEnterAndLeave()
    {
        var heard = new List<string>();
        // Notes who heard of whom: "zone+a" means that the zone heard a enter. Both sides of an
        // overlap get an event.
        RectArea Area(string name, float y, bool isZone = false)
        {
            var area = Make(name, canvas, 100, 100).AddComponent<RectArea>();
            area.Transform.AnchoredPosition = new Vector2(0, y);
            area.IsZone = isZone;
            area.Entered.Add(other => heard.Add($"{name}+{other.Name}"));
            area.Exited.Add(other => heard.Add($"{name}-{other.Name}"));
            return area;
        }

        string Frame()
        {
            stage.Frame();
            var all = string.Join(' ', heard);
            heard.Clear();
            return all;
        }

        // The zone spans -50 to 50, a spans 0 to 100 and b 70 to 170. The last two overlap as
        // well, but neither is a zone, so they say nothing about each other.
        var zone = Area("zone", 0, true);
        var a = Area("a", 50);
        var b = Area("b", 120);
        Assert.Equal("zone+a a+zone", Frame());
        Assert.Equal("", Frame());
        // At 100, a begins just where the zone ends, at 50; touching edges are no overlap. Leaving
        // is reported before entering within the same frame.
        a.Transform.AnchoredPosition = new Vector2(0, 100);
        b.Transform.AnchoredPosition = new Vector2(0, 90);
        Assert.Equal("zone-a a-zone zone+b b+zone", Frame());
        // The hidden area hears nothing itself, so just the zone reports it. Below, the destroyed
        // zone is silent in the same way and b reports.
        b.SceneObject.SetActive(false);
        Assert.Equal("zone-b", Frame());
        b.SceneObject.SetActive(true);
        Assert.Equal("zone+b b+zone", Frame());
        zone.SceneObject.Destroy();
        Assert.Equal("b-zone", Frame());
    }

    private static SceneObject Make(string name, SceneObject parent, float width, float height)
    {
        var made = new SceneObject(name, parent);
        made.Transform.IsRect = true;
        made.Transform.SizeDelta = new Vector2(width, height);
        return made;
    }

    /// <summary>Left edge, upper edge, width and height, from the group's upper left corner down.</summary>
    private static string Place(SceneObject group, SceneObject child)
    {
        var rect = child.Transform.Rect;
        var at = child.Transform.LocalPosition;
        // Positions grow upwards and rectangles count from the pivot, so both are turned into
        // distances from the group's left and upper edges.
        var place = new[] { at.X + rect.X - group.Transform.Rect.X, group.Transform.Rect.Top - (at.Y + rect.Top), rect.Width, rect.Height };
        // Adding 0.0 turns a negative zero into a plain one, which would otherwise be written as
        // "-0".
        return string.Join(' ', place.Select(number => Math.Round(number, 3) + 0.0));
    }

    /// <summary>Stands for a text: letters of 10 x 20 that wrap at the edge.</summary>
    private sealed class Wrapped : Component, ILayoutSize
    {
        public int Letters { get; set; }

        public float PreferredWidth => Letters * 10;

        /// <summary>
        /// Reads the width that the layout has given it, so widths must be final before heights are
        /// asked for. With 45 letters in a width of 200 it is three lines, 60 high.
        /// </summary>
        public float PreferredHeight => MathF.Ceiling(PreferredWidth / Transform.Rect.Width) * 20;
    }

    private sealed class Counting : Component, ILayout
    {
        private int count;

        public void LayoutHorizontally() => count++;

        public void LayoutVertically() => count++;

        public int Take()
        {
            // Empties the count, so that the next call tells only of what came after this one.
            var taken = count;
            count = 0;
            return taken;
        }
    }
}
