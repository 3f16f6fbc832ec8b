/*
 * Behaves just as OnOffTextToggle does, under a type of its own.
 */
namespace Game.Cards;

public sealed class UISearchCardTypeToggle : OnOffTextToggle;
