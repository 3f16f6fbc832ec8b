using System.Text.Json.Serialization;

namespace Server.Cards;

/// <summary>A deck as its owner left it, gaps included.</summary>
internal sealed class Deck
{
    public const int CardSlots = 25;
    public const int ShieldSlots = 5;

    /// <summary>As many characters as the game lets its players type.</summary>
    public const int LongestName = 24;

    public required int Id { get; init; }

    /// <summary>Its place in the player's list, from 1.</summary>
    public required int Number { get; init; }

    public required string Name { get; set; }

    public int Wins { get; set; }

    public int Losses { get; set; }

    public int Draws { get; set; }

    /// <summary>The master id in each slot that is filled.</summary>
    [JsonRequired]
    public SortedDictionary<int, int> Cards { get; set; } = [];

    /// <inheritdoc cref="Cards"/>
    [JsonRequired]
    public SortedDictionary<int, int> Shields { get; set; } = [];

    /// <summary>Only a full deck goes into battle.</summary>
    public bool IsBattleReady => Cards.Count == CardSlots && Shields.Count == ShieldSlots;

    /// <summary>Puts master ids into so many slots, from the first on.</summary>
    public static SortedDictionary<int, int> Fill(IEnumerable<int> ids, int slots) =>
        new(ids.Take(slots).Index().ToDictionary(slot => slot.Index, slot => slot.Item));
}
