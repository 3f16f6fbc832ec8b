/*
 * One record of the card table, deserialized by MasterTables; PrintingRow adds what cards share
 * with shields, and IPrinting lets deck rules treat both alike.
 */
using System.Text.Json.Serialization;
using Server.Economy;

namespace Server.Cards;

internal sealed record CardRow : PrintingRow, IPrinting
{
    [JsonPropertyName("card_id")]
    public required int Id { get; init; }

    [JsonPropertyName("base_id")]
    public required int BaseId { get; init; }

    [JsonPropertyName("card_name")]
    public string Name { get; init; } = "";

    [JsonPropertyName("card_name_en")]
    public string? EnglishName { get; init; }

    /// <summary>
    /// Without an English name, the Japanese one stands in both places.
    /// </summary>
    public Phrase Title => new(Name, EnglishName ?? Name);

    public RewardKind Kind => RewardKind.Card;

    [JsonPropertyName("is_beginner")]
    public bool IsBeginner { get; init; }

    [JsonPropertyName("card_type")]
    public string Type { get; init; } = "";

    /// <summary>
    /// Compares exactly, so case matters, and a row without a type is no spell.
    /// </summary>
    public bool IsSpell => Type == "Spell";

    [JsonPropertyName("element_1")]
    public Element Element { get; init; }
}
