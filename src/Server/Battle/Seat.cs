using System.Globalization;
using Server.Battle.Rules;
using Server.Cards;
using Server.State;

namespace Server.Battle;

/// <summary>Who sits on one side of a battle, and what they bring.</summary>
/// <param name="Side">0 or 1. In a solo battle the player has 0, in a private room the host.</param>
internal sealed record Seat(int Side, Phrase Name, int PlateId, int Level)
{
    /// <summary>None for an opponent without an account, such as a figure of the story.</summary>
    public int? PlayerId { get; init; }

    public string OpenId { get; init; } = "";

    /// <summary>The player's deck, if they fight with one of their own.</summary>
    public int? DeckId { get; init; }

    public SideSetup Setup { get; init; } = new();

    /// <summary>The deck is yet to be chosen.</summary>
    public bool NeedsDeck { get; init; }

    /// <summary>The battle id of the contract. Below 0 it tells the game that there is nobody to follow.</summary>
    public int Number => PlayerId is null ? -1 : Side + 1;

    /// <summary>Its number as the key of a map.</summary>
    public string Key => Number.ToString(CultureInfo.InvariantCulture);

    public bool IsPerson => PlayerId is not null && Setup.ComputerLevel is null;

    /// <summary>A person who will choose a deck in the room.</summary>
    public static Seat Of(int side, Player player) =>
        new(side, new Phrase(player.Name, player.Name), player.PlateId, player.Level) { PlayerId = player.Id, OpenId = player.OpenId, NeedsDeck = true };

    /// <summary>A card that is in no table any more stays at home.</summary>
    public Seat WithDeck(Deck deck, MasterTables tables) =>
        WithCards([.. deck.Cards.Values.Where(tables.Cards.ContainsKey)], [.. deck.Shields.Values.Where(tables.Shields.ContainsKey)]) with { DeckId = deck.Id };

    public Seat WithCards(IReadOnlyList<int> cards, IReadOnlyList<int> shields) =>
        this with { NeedsDeck = false, Setup = Setup with { Cards = cards, Shields = shields } };

    public Seat PlayedAt(int computerLevel) => this with { Setup = Setup with { ComputerLevel = computerLevel } };
}
