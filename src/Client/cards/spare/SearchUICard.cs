/*
 * Behaves just as UISelectableCard does, under a type of its own.
 */
namespace Game.Cards;

public sealed class SearchUICard : UISelectableCard;
