using Server.Cards;

namespace Server.Battle.Rules;

/// <summary>A card as it is printed.</summary>
internal sealed record Card
{
    public required int Id { get; init; }

    /// <summary>The same for all printings; cards of one base are copies of each other.</summary>
    public required int BaseId { get; init; }

    public required Phrase Name { get; init; }

    public required Element Element { get; init; }

    public required int Level { get; init; }

    public required Skill[] Skills { get; init; }

    /// <summary>A spell has none.</summary>
    public BasicSkills? Basics { get; init; }

    public bool IsSpell => Basics is null;

    public bool IsLegendary { get; init; }

    public int Tribe { get; init; }

    public Values Values { get; init; }

    public int RevivalSp { get; init; }

    /// <summary>The level of its element at which the unit ranks up, if it ever does.</summary>
    public int? RankUpLevel { get; init; }

    public Values RankUpGain { get; init; }
}
