/*
 * Filters cards by Level, from 1 to 9; shields pass.
 */
using Game.Cards;

namespace Game.CardFilter;

public sealed class UIFilterLevel() : UIRangedDropdownFilterBase(new(Min: 1, Max: 9, Steps: 1))
{
    protected override int? ValueOf(ICard card) => card.Level;
}
