namespace Server.Battle.Rules;

/// <summary>Who comes first: the higher AGI, then the row nearer the front, then the side with precedence, then the lower tile.</summary>
internal static class TurnOrder
{
    /// <summary>The first living unit that has not yet acted.</summary>
    public static (int Side, int Tile)? FindNext(BattleState state)
    {
        (int Side, int Tile)? next = null;
        var best = int.MinValue;
        foreach (var side in BattleState.Sides)
        {
            foreach (var tile in state[side].Living)
            {
                if (state[side][tile].HasActed || Priority(state, side, tile) <= best)
                    continue;
                best = Priority(state, side, tile);
                next = (side, tile);
            }
        }

        return next;
    }

    /// <summary>The side with precedence, then the other.</summary>
    public static ReadOnlySpan<int> Sides(BattleState state) => state.Precedence == 0 ? [0, 1] : [1, 0];

    // One decimal place for each criterion.
    private static int Priority(BattleState state, int side, int tile) =>
        1000 * state[side][tile].Agi - 100 * Tiles.RowOf(tile) - (side == state.Precedence ? 0 : 10) - tile;
}
