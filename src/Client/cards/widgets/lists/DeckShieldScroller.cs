using Game.CardScroller;

namespace Game.DeckEdit;

/// <summary>The list of a page of shields.</summary>
public sealed class DeckShieldScroller : CellScroller<ScrollShieldResponse>;
