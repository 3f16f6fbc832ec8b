namespace Game.DeckEdit;

/// <summary>How many copies of a card or shield the player owns, and how many of them the deck under edit holds.</summary>
public interface IDeckShare
{
    /// <summary>The owned copies of this printing.</summary>
    int Count { get; }

    int CountInDeckByMasterId { get; }

    int DeckLimit { get; }

    bool IsDeckLimit { get; }

    /// <summary>Whether no further copy can go into the deck.</summary>
    bool IsMask { get; }
}
