/*
 * Pairs a deck with a flag that only the choice of constructor sets.
 */
namespace Game.Cards;

/// <summary>A deck that is being edited.</summary>
public sealed class EditDeck
{
    private readonly bool isNew;
    private readonly Deck deck;

    public EditDeck()
    {
        isNew = true;
        deck = new Deck();
    }

    /// <summary>
    /// Keeps the caller's own deck, not a copy, so edits show there too; isNew stays false.
    /// </summary>
    public EditDeck(Deck deck)
    {
        this.deck = deck;
    }

    public bool IsNew => isNew;

    public Deck Deck => deck;
}
