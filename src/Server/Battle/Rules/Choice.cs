namespace Server.Battle.Rules;

/// <summary>What a player decides. Cards are named by their index in the deck.</summary>
internal abstract record Choice
{
    /// <summary>A turn's placing.</summary>
    /// <param name="Tile">Where the waiting unit is summoned.</param>
    /// <param name="Points">What is added to the element levels.</param>
    /// <param name="Card">What is set into the slot.</param>
    public sealed record Place(int? Tile = null, ElementLevels Points = default, int? Card = null) : Choice
    {
        public IReadOnlyList<Revival> Revivals { get; init; } = [];

        public bool Equals(Place? other) =>
            other is not null && (Tile, Points, Card) == (other.Tile, other.Points, other.Card) && Revivals.SequenceEqual(other.Revivals);

        public override int GetHashCode() => HashCode.Combine(Tile, Points, Card, Revivals.Count);
    }

    /// <summary>The action of the unit whose turn it is.</summary>
    public sealed record Act(int Skill) : Choice;

    /// <summary>The tile of the skill at work; its script says on which side.</summary>
    public sealed record Aim(int Tile) : Choice;

    /// <summary>May come at any time.</summary>
    public sealed record Concede(EndReason Reason = EndReason.GivenUp) : Choice;
}
