/*
 * Filters cards by Range, from 0 to 5; shields pass.
 */
using Game.Cards;

namespace Game.CardFilter;

public sealed class UIFilterRange() : UIRangedDropdownFilterBase(Grades)
{
    protected override int? ValueOf(ICard card) => card.Range;
}
