using Game.Cards;

namespace Game.CardScroller;

/// <summary>A tap on a cell.</summary>
/// <param name="Index">The shield's place in the list's data, wherever the cell stands.</param>
public sealed record ScrollShieldResponse(int Index, UISelectableShield UIShield);
