using Game.Cards;

namespace Game.CardScroller;

/// <summary>A tap on a cell.</summary>
/// <param name="Index">The card's place in the list's data, wherever the cell stands.</param>
public sealed record ScrollCardResponse(int Index, UISelectableCard UICard);
