/*
 * Gives the base's text filter each shield's name to match.
 */
using Game.Cards;

namespace Game.CardFilter;

public sealed class UIFilterShieldText : UITextFilterBase
{
    public override List<IShield> ExecuteFilters(List<IShield> shields) => internalFilter(shields, shield => shield.Name);
}
