using System.Text.Json.Serialization;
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

    /// <summary>The element of the starter deck that the player has chosen.</summary>
    public Element Starter { get; set; }

    [JsonRequired]
    public List<Deck> Decks { get; init; } = [];

    public bool HasHadDeck => LastId > 0;

    public Deck? Find(int id) => Decks.Find(deck => deck.Id == id);

    /// <summary>Puts a deck into the first free place; none where there is no such place.</summary>
    public Deck? Add(string name, SortedDictionary<int, int> cards, SortedDictionary<int, int> shields)
    {
        var number = Enumerable.Range(1, Slots).Except(Decks.Select(deck => deck.Number)).FirstOrDefault();
        if (number == 0)
            return null;
        var deck = Open(number);
        (deck.Name, deck.Cards, deck.Shields) = (name, cards, shields);
        return deck;
    }

    /// <summary>The deck with this number, an empty one where there is none yet.</summary>
    /// <exception cref="Refusal">The player has no such place.</exception>
    public Deck Open(int number)
    {
        if (number < 1 || number > Slots)
            throw new Refusal($"デッキ枠{number}はありません。", $"There is no place for deck {number}.");
        if (Decks.Find(deck => deck.Number == number) is { } known)
            return known;
        var deck = new Deck { Id = ++LastId, Number = number, Name = "" };
        Decks.Add(deck);
        return deck;
    }
}
