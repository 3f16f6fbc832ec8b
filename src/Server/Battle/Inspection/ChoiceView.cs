namespace Server.Battle;

/// <summary>A placing, an action or a target; what belongs to the other two is empty.</summary>
public sealed record ChoiceView
{
    /// <summary>Where the waiting unit is summoned, or the target.</summary>
    public int? Tile { get; init; }

    public bool IsOnOtherSide { get; init; }

    public IReadOnlyList<int> RevivedTiles { get; init; } = [];

    /// <summary>For each revived tile, the card in the hand that is given up.</summary>
    public IReadOnlyList<int> RevivalCopies { get; init; } = [];

    /// <summary>What is added to each element, by its number.</summary>
    public IReadOnlyList<int> Points { get; init; } = [];

    /// <summary>The card that is set; any other copy in the hand does as well.</summary>
    public int? CardIndex { get; init; }

    public int? SkillId { get; init; }
}
