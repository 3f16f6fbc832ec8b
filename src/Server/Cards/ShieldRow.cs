/*
 * One record of the shield table, the counterpart of CardRow without type or element, so both can
 * go through the same IPrinting code.
 */
using System.Text.Json.Serialization;
using Server.Economy;

namespace Server.Cards;

internal sealed record ShieldRow : PrintingRow, IPrinting
{
    [JsonPropertyName("shield_id")]
    public required int Id { get; init; }

    [JsonPropertyName("base_id")]
    public required int BaseId { get; init; }

    [JsonPropertyName("shield_name")]
    public string Name { get; init; } = "";

    [JsonPropertyName("shield_name_en")]
    public string? EnglishName { get; init; }

    /// <summary>
    /// The Japanese name stands in where the English one is null.
    /// </summary>
    public Phrase Title => new(Name, EnglishName ?? Name);

    public RewardKind Kind => RewardKind.Shield;

    [JsonPropertyName("is_beginner")]
    public bool IsBeginner { get; init; }
}
