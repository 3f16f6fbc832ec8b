using Content.Pictures;
using Content.Pictures.Cards;

namespace Content.Master;

/// <summary>A line of cards.csv: a card that the game knows, whatever its printings.</summary>
internal sealed record CardSource
{
    private const int FirstBaseId = 10000001;

    public required int Number { get; init; }

    public required string Ja { get; init; }

    public required string En { get; init; }

    public required Element Element { get; init; }

    public required string Type { get; init; }

    public required Rarity Rarity { get; init; }

    public required string Figure { get; init; }

    public required int Tribe1 { get; init; }

    public required int Tribe2 { get; init; }

    public required int Level { get; init; }

    public required int Hp { get; init; }

    public required int At { get; init; }

    public required int Df { get; init; }

    public required int Agi { get; init; }

    public required int Rng { get; init; }

    public required int RevivalSp { get; init; }

    public required int? RankupElementLevel { get; init; }

    public required string RankupParameters { get; init; }

    /// <summary>Up to four ids of skills.csv.</summary>
    public required string Skills { get; init; }

    /// <summary>Whether new players get a printing of their own.</summary>
    public required string Beginner { get; init; }

    /// <summary>What its owners read about it.</summary>
    public required string LineJa { get; init; }

    public required string LineEn { get; init; }

    public int BaseId => FirstBaseId + Number * 100;

    public IReadOnlyList<Printing> Printings => Printing.Of(BaseId, Rarity, Beginner.Length > 0);

    /// <summary>The cards are dealt to the expansions in turn, but for three LR, so that every pack has several to hope for.</summary>
    public int Expansion => Number switch
    {
        19 or 121 => 1,
        61 => 3,
        _ => 1 + Number % 3,
    };

    public bool IsSpell => Type == "Spell";

    public Subject Subject => new(Number, Figure, Element, Rarity);
}
