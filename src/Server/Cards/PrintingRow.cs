using System.Text.Json.Serialization;

namespace Server.Cards;

/// <summary>What the tables of cards and of shields say alike: how rare a printing is, and what it is worth.</summary>
internal abstract record PrintingRow
{
    [JsonPropertyName("rarity")]
    public Rarity Rarity { get; init; }

    [JsonPropertyName("expansion_id")]
    public int ExpansionId { get; init; }

    /// <summary>1 for a foil printing.</summary>
    [JsonPropertyName("display_effect_id")]
    public int Finish { get; init; }

    [JsonPropertyName("recycle_crystal")]
    public int? RecycleCrystals { get; init; }

    [JsonPropertyName("recycle_point")]
    public int? RecycleMedals { get; init; }

    [JsonPropertyName("craft_point")]
    public int? CraftMedals { get; init; }

    public bool IsFoil => Finish == 1;
}
