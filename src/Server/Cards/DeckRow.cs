using System.Text.Json.Serialization;

namespace Server.Cards;

/// <summary>A ready-made deck, by master ids: one that new players begin with, or one of the computer's.</summary>
internal sealed record DeckRow(
    [property: JsonPropertyName("key")] string Key,
    [property: JsonPropertyName("element")] Element Element,
    [property: JsonPropertyName("is_starter")] bool IsStarter,
    [property: JsonPropertyName("cards")] int[] Cards,
    [property: JsonPropertyName("shields")] int[] Shields);
