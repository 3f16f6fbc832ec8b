using System.Text.Json.Serialization;

namespace Server.Cards;

internal sealed record ShieldRow : IPrinting
{
    [JsonPropertyName("shield_id")]
    public required int Id { get; init; }

    [JsonPropertyName("base_id")]
    public required int BaseId { get; init; }

    [JsonPropertyName("is_beginner")]
    public bool IsBeginner { get; init; }
}
