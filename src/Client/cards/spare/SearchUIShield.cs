/*
 * Behaves just as UISelectableShield does, under a type of its own.
 */
namespace Game.Cards;

public sealed class SearchUIShield : UISelectableShield;
