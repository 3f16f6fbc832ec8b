/*
 * Filters cards by MaxHp, from 0 to 999; shields pass.
 */
using Game.Cards;

namespace Game.CardFilter;

public sealed class UIFilterHP() : UIRangedDropdownFilterBase(Points)
{
    protected override int? ValueOf(ICard card) => card.MaxHp;
}
