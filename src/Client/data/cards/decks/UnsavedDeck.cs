using Game.Cards;
using Newtonsoft.Json;

/// <summary>What the player has made of a deck, while the server has still to get it.</summary>
public sealed class UnsavedDeck : DeckEntry
{
    /// <summary>The printings of the deck that was edited; null in records of older versions.</summary>
    [JsonProperty("edited")]
    public int[]? Edited;

    /// <summary>The printing in each slot, shields first, and 0 where there is none.</summary>
    public static int[] PrintingsOf(Deck deck) =>
    [
        .. Enumerable.Range(0, Deck.ShieldSlots).Select(slot => deck.GetShieldByIndex(slot)?.MasterShieldId ?? 0),
        .. Enumerable.Range(0, Deck.CardSlots).Select(slot => deck.GetCardByIndex(slot)?.MasterId ?? 0),
    ];

    /// <summary>Whether the deck still holds what was edited.</summary>
    public bool IsOf(Deck deck) => Edited is null || Edited.SequenceEqual(PrintingsOf(deck));
}
