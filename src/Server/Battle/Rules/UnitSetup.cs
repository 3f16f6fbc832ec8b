namespace Server.Battle.Rules;

/// <summary>A unit that stands on the field from the beginning. Values that are not given are the printed ones; with an HP of 0 it lies fallen.</summary>
/// <param name="IsNew">Its auto skills are still to come.</param>
internal sealed record UnitSetup(int Tile, int Card, int? Hp = null, int? At = null, int? Df = null, int? Agi = null, int? Range = null, bool IsNew = false)
{
    public void Stand(Side side, int index)
    {
        side.Summon(index, Tile);
        ref var unit = ref side[Tile];
        if (side.Elements[unit.Card.Element] >= unit.Card.RankUpLevel)
            unit.RankUp();
        unit.At = At ?? unit.At;
        unit.Df = Df ?? unit.Df;
        unit.Agi = Agi ?? unit.Agi;
        unit.Range = Range ?? unit.Range;
        unit.IsNew = IsNew;
        unit.MaxHp = Math.Max(unit.MaxHp, Hp ?? 0);
        side.SetHp(Tile, Hp ?? unit.Hp);
    }
}
