using Server.Battle.Scripts;

namespace Server.Battle.Rules;

/// <summary>Something that has happened, as the players are shown it. Values after it are in the state that it is told with.</summary>
internal abstract record Step
{
    /// <summary>Both sides are to place.</summary>
    public sealed record TurnBegan : Step;

    /// <summary>A set-up begins in the middle of a turn.</summary>
    public sealed record BattleJoined : Step;

    /// <summary>Summons, revivals and element points of both sides; the set cards stay hidden.</summary>
    public sealed record Placed(IReadOnlyList<Choice.Place> Placings) : Step;

    public sealed record CardsOpened(IReadOnlyList<OpenedCard> Cards) : Step;

    public sealed record SpellsVanished(IReadOnlyList<CardOfSide> Cards) : Step;

    public sealed record RankedUp(IReadOnlyList<CardOfSide> Cards) : Step;

    /// <param name="Shield">The one that lost the life; none if the leader broke.</param>
    public sealed record UnitRemoved(CardOfSide Unit, int? Shield) : Step;

    public sealed record Spoken(int Dialogue, CardOfSide First, CardOfSide Second) : Step;

    public sealed record ActionAsked(int Side, int Tile) : Step;

    /// <param name="Options">The tiles to choose from; none where there is no choice.</param>
    public sealed record SkillBegan(SkillUse Use, Tiles Options) : Step;

    /// <param name="Side">Whom the clause has met.</param>
    public sealed record ClauseDone(SkillUse Use, Clause Clause, int Side, IReadOnlyList<Change> Changes) : Step;

    /// <summary>The tiles are those of the units that have fallen by the skill, on its own side and on the other.</summary>
    public sealed record SkillEnded(SkillUse Use, Tiles OwnFallen, Tiles OtherFallen) : Step;

    /// <param name="Crowded">The waiting units for which no tile is free; they went to the cemetery.</param>
    public sealed record TurnEnded(IReadOnlyList<CardOfSide> Crowded) : Step;

    public sealed record Ended(Outcome Outcome) : Step;
}
