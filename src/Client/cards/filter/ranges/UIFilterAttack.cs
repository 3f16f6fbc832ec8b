/*
 * Filters cards by Atk, from 0 to 999; shields pass.
 */
using Game.Cards;

namespace Game.CardFilter;

public sealed class UIFilterAttack() : UIRangedDropdownFilterBase(Points)
{
    protected override int? ValueOf(ICard card) => card.Atk;
}
