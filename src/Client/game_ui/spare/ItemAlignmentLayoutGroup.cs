using Engine;

/// <summary>A grid that spreads its cells over rows of much the same length. It needs a fixed number of columns, which it then chooses itself.</summary>
public sealed class ItemAlignmentLayoutGroup : GridLayoutGroupAlignmentCenter
{
    private const int FewestColumns = 3;
    private const int MostFullRows = 4;

    private int fixedCount = 1;

    /// <summary>The most columns.</summary>
    [Fill]
    public int FixedCount
    {
        get => fixedCount;
        set => Set(ref fixedCount, value);
    }

    public override void LayoutHorizontally()
    {
        ConstraintCount = ItemLayoutCalculator.Calc(Arranged.Length, fixedCount, FewestColumns, MostFullRows);
        base.LayoutHorizontally();
    }
}
