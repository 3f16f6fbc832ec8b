using Content.Pictures;
using Content.Pictures.Cards;

namespace Content.Master;

/// <summary>A line of shields.csv.</summary>
internal sealed record ShieldSource
{
    private const int FirstBaseId = 20000001;

    public required int Number { get; init; }

    public required string Ja { get; init; }

    public required string En { get; init; }

    public required Rarity Rarity { get; init; }

    public required string Figure { get; init; }

    public required int Life { get; init; }

    public required int BreakSkillId { get; init; }

    public required string Beginner { get; init; }

    /// <summary>What its owners read about it.</summary>
    public required string LineJa { get; init; }

    public required string LineEn { get; init; }

    public int BaseId => FirstBaseId + Number * 100;

    public IReadOnlyList<Printing> Printings => Printing.Of(BaseId, Rarity, Beginner.Length > 0);

    /// <summary>Shields belong to no element, but stand in the lands of all four.</summary>
    public Subject Subject => new(Number + 1000, Figure, (Element)(Number % 4), Rarity);
}
