/*
 * Filters shields by MaxLife, from 1 to 3; cards pass.
 */
using Game.Cards;

namespace Game.CardFilter;

public sealed class UIFilterLP() : UIRangedDropdownFilterBase(new(Min: 1, Max: 3, Steps: 1))
{
    protected override int? ValueOf(IShield shield) => shield.MaxLife;
}
