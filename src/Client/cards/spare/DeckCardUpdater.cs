/*
 * Behaves just as SelectableCardUpdater does, under a type of its own.
 */
using Game.CardScroller;

namespace Game.DeckEdit;

public sealed class DeckCardUpdater : SelectableCardUpdater;
