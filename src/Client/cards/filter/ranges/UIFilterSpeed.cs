/*
 * Filters cards by Agi, from 0 to 5; shields pass.
 */
using Game.Cards;

namespace Game.CardFilter;

public sealed class UIFilterSpeed() : UIRangedDropdownFilterBase(Grades)
{
    protected override int? ValueOf(ICard card) => card.Agi;
}
