/*
 * Behaves just as DeckUIShield does, under a type of its own.
 */
namespace Game.Decks;

public sealed class DeckUIPreviewShield : DeckUIShield;
