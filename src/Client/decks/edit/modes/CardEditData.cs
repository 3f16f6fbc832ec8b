using Game.Decks;

namespace Game.DeckEdit;

/// <summary>What an edit mode hands on to the next.</summary>
public sealed class CardEditData(CardEditData? other = null, bool staysEmpty = false) : ValueBag(other, staysEmpty)
{
    public static CardEditData Empty { get; } = new(null, true);
}
