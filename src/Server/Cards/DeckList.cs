using Server.State;

namespace Server.Cards;

/// <summary>A player's decks and the places for them.</summary>
internal sealed class DeckList : IDocument
{
    /// <summary>No player gets more places than this.</summary>
    public const int MostSlots = 30;

    /// <summary>What one more place costs, in crystals.</summary>
    public const int SlotPrice = 100;

    public static string Name => "decks";

    public int Slots { get; set; } = 10;

    public int LastId { get; set; }

    /// <summary>The element of the starter deck that the player has been given; none until they have chosen.</summary>
    public Element? Starter { get; set; }

    public List<Deck> Decks { get; init; } = [];

    public Deck? Find(int id) => Decks.Find(deck => deck.Id == id);

    /// <summary>None when every place has a deck.</summary>
    public int? FirstFreeNumber() => Enumerable.Range(1, Slots).Except(Decks.Select(deck => deck.Number)).Cast<int?>().FirstOrDefault();

    /// <summary>The deck with this number, an empty one where there is none yet.</summary>
    public Deck Open(int number)
    {
        if (Decks.Find(deck => deck.Number == number) is { } known)
            return known;
        var deck = new Deck { Id = ++LastId, Number = number, Name = "" };
        Decks.Add(deck);
        return deck;
    }
}
