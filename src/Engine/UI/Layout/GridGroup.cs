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
        set => Set(ref constraintCount, Math.Max(1, value));
    }

    public override void LayoutHorizontally() => throw new NotImplementedException();

    public override void LayoutVertically() => throw new NotImplementedException();
}
