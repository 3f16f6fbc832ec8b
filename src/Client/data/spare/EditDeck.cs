namespace Game.Cards;

/// <summary>A deck that is being edited.</summary>
public sealed class EditDeck
{
    public EditDeck()
        : this(new Deck())
    {
        IsNew = true;
    }

    public EditDeck(Deck deck)
    {
        Deck = deck;
    }

    public bool IsNew { get; }

    public Deck Deck { get; }
}
