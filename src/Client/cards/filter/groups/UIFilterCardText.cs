/*
 * Gives the base's text filter each card's name to match.
 */
using Game.Cards;

namespace Game.CardFilter;

public sealed class UIFilterCardText : UITextFilterBase
{
    public override List<ICard> ExecuteFilters(List<ICard> cards) => internalFilter(cards, card => card.Name);
}
