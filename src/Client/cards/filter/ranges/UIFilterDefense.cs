/*
 * Filters cards by Def, from 0 to 999; shields pass.
 */
using Game.Cards;

namespace Game.CardFilter;

public sealed class UIFilterDefense() : UIRangedDropdownFilterBase(Points)
{
    protected override int? ValueOf(ICard card) => card.Def;
}
