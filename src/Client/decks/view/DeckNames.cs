using Engine;
using Game.Cards;

namespace Game.Decks;

public static class DeckNames
{
    /// <summary>A deck that was never saved has no name of its own yet.</summary>
    public static string ShownName(this Deck deck) => deck.IsNew ? Localization.Get("Deck/Deck_8") : deck.Name;
}
