/*
 * Places children in cells of one size, filling rows or columns first. Measure tells the wanted
 * size from the number of children and the constraint; the two layout passes then place them, the
 * first giving only widths and the second the final places on both axes. Both rest on the same
 * arithmetic: Lines rounds up to whole lines, Extent turns cells into length, and Fitting turns
 * the present size into cells.
 */
using System.Numerics;

namespace Engine;

/// <summary>Cells of one size, line by line from the upper left.</summary>
public class GridGroup : LayoutGroup
{
    private Vector2 cellSize = new(100);
    private Vector2 spacing;
    private Axis startAxis;
    private GridConstraint constraint;
    private int constraintCount = 2;

    [Fill]
    public Vector2 CellSize
    {
        get => cellSize;
        set => Set(ref cellSize, value);
    }

    [Fill]
    public Vector2 Spacing
    {
        get => spacing;
        set => Set(ref spacing, value);
    }

    /// <summary>Whether rows are filled first, or columns.</summary>
    [Fill]
    public Axis StartAxis
    {
        get => startAxis;
        set => Set(ref startAxis, value);
    }

    [Fill]
    public GridConstraint Constraint
    {
        get => constraint;
        set => Set(ref constraint, value);
    }

    /// <summary>The number of columns or rows, where it is fixed.</summary>
    [Fill]
    public int ConstraintCount
    {
        get => constraintCount;
        // Lines divides by this number, so it must stay at least 1.
        set => Set(ref constraintCount, Math.Max(1, value));
    }

    public override void LayoutHorizontally()
    {
        // Only the width counts here; the vertical pass sets the horizontal place again, once it
        // has counted columns and rows.
        foreach (var child in Arranged)
            Place(child, Axis.Horizontal, 0, cellSize.X);
    }

    public override void LayoutVertically()
    {
        var children = Arranged;
        if (children.Length == 0)
            return;
        var (columns, rows) = CountCells();
        var isByRow = startAxis == Axis.Horizontal;
        var perLine = isByRow ? columns : rows;
        var lines = Lines(children.Length, perLine);
        // A single unfilled line is aligned by the cells it has: 2 children where 5 fit are
        // centred as 2. With more lines, the full line counts.
        var used = Math.Min(perLine, children.Length);
        var start = new Vector2(
            StartOffset(Axis.Horizontal, Extent(Axis.Horizontal, isByRow ? used : lines)),
            StartOffset(Axis.Vertical, Extent(Axis.Vertical, isByRow ? lines : used)));
        var step = cellSize + spacing;
        for (var i = 0; i < children.Length; i++)
        {
            var (line, place) = Math.DivRem(i, perLine);
            Place(children[i], Axis.Horizontal, start.X + step.X * (isByRow ? place : line), cellSize.X);
            Place(children[i], Axis.Vertical, start.Y + step.Y * (isByRow ? line : place), cellSize.Y);
        }
    }

    /// <summary>The numbers of columns and rows that the constraint and the present size allow, the last line counted as full.</summary>
    protected (int Columns, int Rows) CountCells()
    {
        var count = Math.Max(1, Arranged.Length);
        return constraint switch
        {
            GridConstraint.FixedColumns => (constraintCount, Lines(count, constraintCount)),
            GridConstraint.FixedRows => (Lines(count, constraintCount), constraintCount),
            _ => (Fitting(Axis.Horizontal), Fitting(Axis.Vertical)),
        };
    }

    protected override LayoutWish Measure(Axis axis)
    {
        var count = Arranged.Length;
        if (count == 0)
            return new LayoutWish(PaddingOf(axis), PaddingOf(axis));
        var isAcross = axis == Axis.Horizontal;
        // A flexible grid can shrink to one column but wishes for a near square: 7 children ask
        // for 3 columns. Its height follows from the columns that fit the present width, so the
        // width must be settled before the height is measured.
        var (least, wanted) = constraint switch
        {
            GridConstraint.Flexible when isAcross => (1, (int)MathF.Ceiling(MathF.Sqrt(count))),
            GridConstraint.Flexible => (Lines(count, Fitting(Axis.Horizontal)), Lines(count, Fitting(Axis.Horizontal))),
            GridConstraint.FixedColumns => isAcross ? (constraintCount, constraintCount) : (Lines(count, constraintCount), Lines(count, constraintCount)),
            _ => isAcross ? (Lines(count, constraintCount), Lines(count, constraintCount)) : (constraintCount, constraintCount),
        };
        return new LayoutWish(Extent(axis, least) + PaddingOf(axis), Extent(axis, wanted) + PaddingOf(axis));
    }

    /// <summary>
    /// Rounds up: 7 children at 3 to a line give (7 + 2) / 3 = 3 lines.
    /// </summary>
    private static int Lines(int count, int perLine) => (count + perLine - 1) / perLine;

    /// <summary>
    /// Gaps lie only between cells: 3 cells of 100 with a spacing of 10 take 320.
    /// </summary>
    private float Extent(Axis axis, int cells) => cells * (cellSize[(int)axis] + spacing[(int)axis]) - spacing[(int)axis];

    /// <summary>How many cells find room in the present size, at least one.</summary>
    private int Fitting(Axis axis)
    {
        var step = cellSize[(int)axis] + spacing[(int)axis];
        // Cells that don't advance would make the division below meaningless, so one line takes
        // all children.
        if (step <= 0)
            return Math.Max(1, Arranged.Length);
        // The last cell needs no gap after it, so one spacing is added: 320 becomes 330, and 330 /
        // 110 gives 3 cells. The small addition below keeps a rounding error from costing a cell.
        var room = Transform.Rect.Size[(int)axis] - PaddingOf(axis) + spacing[(int)axis];
        return Math.Max(1, (int)MathF.Floor((room + 0.001f) / step));
    }
}
