/*
 * Copies a unit's current values into a public record, so callers never hold the unit itself.
 */
using Server.Battle.Rules;

namespace Server.Battle;

public sealed record UnitView(int Tile, int CardIndex, int Hp, int MaxHp, int At, int Df, int Agi, int Range, bool IsRankedUp)
{
    internal static UnitView Of(int tile, Unit unit) => new(tile, unit.Index, unit.Hp, unit.MaxHp, unit.At, unit.Df, unit.Agi, unit.Range, unit.IsRankedUp);
}
