using Engine;

/// <summary>A grid whose last line, when it is not full, is aligned by itself: in the middle, for example, below full rows.</summary>
public class GridLayoutGroupAlignmentCenter : GridGroup
{
    public override void LayoutVertically()
    {
        base.LayoutVertically();
        var (columns, rows) = CountCells();
        var surplus = Arranged.Length % (StartAxis == Axis.Horizontal ? columns : rows);
        var cell = CellSize[(int)StartAxis];
        var step = cell + Spacing[(int)StartAxis];
        var start = StartOffset(StartAxis, surplus * step - Spacing[(int)StartAxis]);
        for (var i = 0; i < surplus; i++)
            Place(Arranged[^(surplus - i)], StartAxis, start + i * step, cell);
    }
}
