/*
 * Behaves just as SelectableShieldUpdater does, under a type of its own.
 */
using Game.CardScroller;

namespace Game.DeckEdit;

public sealed class DeckShieldUpdater : SelectableShieldUpdater;
