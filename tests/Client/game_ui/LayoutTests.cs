/*
 * Checks how things are placed: the number of columns for a count of items, the last line of a
 * grid, content fitted to its parent, and a window that is turned. Except for the column count,
 * each test makes a template, lets the stage run and reads the transforms, since places are worked
 * out in a frame.
 */
using System.Numerics;
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class LayoutTests : IDisposable
{
    private readonly SteppedStage stage = new();
    private readonly GameTemplates templates = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(10, 6, 5)]
    [InlineData(7, 6, 4)]
    [InlineData(8, 6, 4)]
    [InlineData(13, 6, 5)]
    [InlineData(30, 6, 6)]
    [InlineData(0, 6, 6)]
    [InlineData(5, 2, 2)]
    [InlineData(4, 6, 6)]
    public void ColumnsAreChosenForEvenRows(int items, int most, int columns) => Assert.Equal(columns, ItemLayoutCalculator.Calc(items, most, 3, 4));

    [Theory]
    [InlineData("ByRows", "0 0, 110 0, 220 0, 0 110, 110 110, 220 110, 110 220")]
    [InlineData("ByColumns", "0 0, 0 110, 0 220, 110 55, 110 165")]
    public void TheLastLineIsAlignedByItself(string name, string places)
    {
        var grid = templates.Make("LastLines").Find(name)!;
        Stage.Current.Frame();
        // Cells are 110 apart, so a single last item sits in the middle at 110, and two under a
        // column of three start half a step down at 55. Subtracting from 0 keeps a zero from being
        // written as "-0".
        Assert.Equal(places, string.Join(", ", grid.Children.Select(child => $"{child.Transform.OffsetMin.X} {0 - child.Transform.OffsetMax.Y}")));
    }

    [Fact]
    public void ContentGrowsNoLargerThanItsParentOrHangsFromItsTop()
    {
        var parent = templates.Make("Fitted");
        Stage.Current.Frame();
        Assert.Equal((600, new Vector2(0.5f)), Seen("Limited"));
        Assert.Equal((800, new Vector2(0.5f, 1)), Seen("Hanging"));
        Assert.Equal((400, new Vector2(0.5f)), Seen("Centred"));

        (float Height, Vector2 Pivot) Seen(string name) => (parent.Find(name)!.Transform.Rect.Height, parent.Find(name)!.Transform.Pivot);
    }

    [Fact]
    public void ThingsMoveWhenTheWindowTurnsUntilThePlayerDecides()
    {
        var before = Display.Current;
        var turning = templates.Make("TurningWindow");
        Assert.Equal((0, false), (X(400, 800), turning.Find("Sub")!.ActiveSelf));
        Assert.Equal((50, 50, 0), (X(800, 400), X(900, 400), X(400, 800)));
        // Pressed while upright: the window takes its wide layout at 50 and keeps it through later
        // changes of size.
        turning.GetComponent<ScreenSwitchManager>()!.ToggleButton();
        Assert.Equal((50, 50), (X(400, 800), X(400, 900)));
        Display.Current = before;

        float X(int width, int height)
        {
            Display.Current = new HeadlessDisplay(width, height);
            stage.Jump(0.1);
            stage.Jump(0.1);
            return turning.Find("Main")!.Transform.AnchoredPosition.X;
        }
    }
}
