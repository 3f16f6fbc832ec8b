namespace Server.Battle.Rules;

/// <summary>How far a unit gets. Every row with a living unit on the way, own or not, takes one of its range.</summary>
internal static class Reach
{
    public static bool GetsPastOwnRows(Side own, int tile) => RangeLeft(own, tile) > 0;

    /// <summary>The living enemies that the unit reaches.</summary>
    public static Tiles Enemies(Side own, int tile, Side other)
    {
        var reached = Tiles.None;
        var left = RangeLeft(own, tile);
        for (var row = 0; row < Tiles.Rows && left > 0; row++)
        {
            var living = other.Living & Tiles.Row(row);
            reached |= living;
            left -= living.IsEmpty ? 0 : 1;
        }

        return reached;
    }

    public static bool CanStrike(Side own, int tile, Side other) => !other.Living.Overlaps(Tiles.ColumnOf(tile)) && GetsPastOwnRows(own, tile);

    private static int RangeLeft(Side own, int tile)
    {
        var left = own[tile].Range;
        for (var row = Tiles.RowOf(tile) - 1; row >= 0; row--)
            left -= own.Living.Overlaps(Tiles.Row(row)) ? 1 : 0;
        return left;
    }
}
