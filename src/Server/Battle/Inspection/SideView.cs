using Server.Battle.Rules;

namespace Server.Battle;

/// <summary>Cards are named by their index in the deck.</summary>
/// <param name="Elements">The levels, by the element's number.</param>
/// <param name="Units">Fallen ones too, by tile.</param>
public sealed record SideView(
    int Sp, int Life, IReadOnlyList<int> Elements, IReadOnlyList<UnitView> Units, int? Slot, IReadOnlyList<int> Hand, IReadOnlyList<int> Cemetery, IReadOnlyList<int> ShieldLives)
{
    internal static SideView Of(Side side) => new(
        side.Sp,
        side.Life,
        Array.ConvertAll(ElementLevels.Elements, element => side.Elements[element]),
        [.. side.Taken.Select(tile => UnitView.Of(tile, side[tile]))],
        side.Slot,
        [.. side.CardsIn(Zone.Hand)],
        [.. side.CardsIn(Zone.Cemetery)],
        [.. Enumerable.Range(0, side.Shields.Length).Select(side.LifeOfShield)]);
}
