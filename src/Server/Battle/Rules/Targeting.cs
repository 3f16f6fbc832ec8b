using Server.Battle.Scripts;

namespace Server.Battle.Rules;

/// <summary>Whom a skill would meet as things stand. Only what it would change counts.</summary>
internal readonly struct Targeting(BattleState state, SkillUse use)
{
    private readonly Side own = state[use.Side];

    /// <summary>None for a shield, a card in the slot, and a unit that has left the field.</summary>
    public int? OwnerTile { get; } = use.IsOfShield ? null : state[use.Side].FindTile(use.Owner);

    /// <summary>The tiles among which the skill's one choice is made.</summary>
    public Tiles Options => use.Skill.Choosing is { } clause ? TilesOf(clause) : Tiles.None;

    /// <summary>A skill with a choice hangs on that; any other on one of its clauses.</summary>
    public bool WouldChangeAnything
    {
        get
        {
            if (use.Skill.Choosing is not null)
                return !Options.IsEmpty;
            foreach (var clause in use.Skill.Clauses)
            {
                if (WouldChange(clause))
                    return true;
            }

            return false;
        }
    }

    public int SideOf(Clause clause) => clause.IsOtherSide ? BattleState.Other(use.Side) : use.Side;

    /// <summary>All tiles that the clause may meet, before a choice or the dice pick one.</summary>
    public Tiles TilesOf(Clause clause)
    {
        if (clause.Kind != TargetKind.Units)
            return Tiles.None;
        if (clause.Effect == Effect.Move)
            return OwnerTile is { } from ? Tiles.Beside(from) & own.Free : Tiles.None;

        var side = state[SideOf(clause)];
        var tiles = InScope(clause.Scope, side);
        foreach (var tile in tiles)
        {
            if (!IsAffected(side[tile], clause))
                tiles = tiles.Without(tile);
        }

        return tiles;
    }

    public bool WouldChange(Clause clause)
    {
        var side = state[SideOf(clause)];
        return clause.Effect switch
        {
            Effect.GainSp => true,
            Effect.LoseSp => side.Sp > 0,
            Effect.RaiseElement => side.Elements[side.Elements.Highest] < RuleNumbers.Standard.HighestElementLevel,
            Effect.Strike => OwnerTile is { } tile && Reach.CanStrike(own, tile, side),
            Effect.Discard => side.HandCount > 0,
            Effect.Recall => FindRecalled(clause) is not null,
            Effect.Damage or Effect.Pierce or Effect.Heal or Effect.MaxHp or Effect.At or Effect.Df or Effect.Agi or Effect.Range or Effect.Move or Effect.ReturnToHand =>
                !TilesOf(clause).IsEmpty,
        };
    }

    /// <summary>The card that the clause would bring back. One tile stays free for a waiting unit.</summary>
    public int? FindRecalled(Clause clause)
    {
        var reserved = own.Slot is { } waiting && !own.Cards[waiting].IsSpell ? 1 : 0;
        if (own.Free.Count <= reserved)
            return null;
        foreach (var index in own.Cemetery)
        {
            if (own.Cards[index] is { IsSpell: false, IsLegendary: false } card && card.Level <= clause.Amount && IsOfTribe(card, clause))
                return index;
        }

        return null;
    }

    private static bool IsOfTribe(Card card, Clause clause) => clause.Tribe == 0 || card.Tribe == clause.Tribe;

    private static bool IsAffected(in Unit unit, Clause clause) => IsOfTribe(unit.Card, clause) && clause.Effect switch
    {
        Effect.Heal => unit.Hp < unit.MaxHp,
        Effect.At => clause.Amount > 0 || unit.At > 0,
        Effect.Df => clause.Amount > 0 || unit.Df > 0,
        Effect.Agi => clause.Amount > 0 ? unit.Agi < RuleNumbers.Standard.HighestAgi : unit.Agi > 0,
        Effect.Range => clause.Amount > 0 ? unit.Range < RuleNumbers.Standard.HighestRange : unit.Range > 0,
        Effect.Damage or Effect.Pierce or Effect.MaxHp or Effect.ReturnToHand => true,
        Effect.Move or Effect.Recall or Effect.Discard or Effect.GainSp or Effect.LoseSp or Effect.RaiseElement or Effect.Strike => false,
    };

    private Tiles InScope(Scope scope, Side side) => scope switch
    {
        Scope.ChosenAnywhere or Scope.AtRandom or Scope.All => side.Living,
        Scope.FirstRow => side.Living.FirstRow(),
        Scope.Attacker => side.FindTile(use.Attacker) is { } attacker ? Tiles.Only(attacker) & side.Living : Tiles.None,
        Scope.Itself => OwnerTile is { } tile ? Tiles.Only(tile) : Tiles.None,
        Scope.ChosenInReach => OwnerTile is { } tile ? Reach.Enemies(own, tile, side) : Tiles.None,
        Scope.Beside => OwnerTile is { } tile ? Tiles.Beside(tile) & side.Living : Tiles.None,
        Scope.None or Scope.NewestInCemetery => Tiles.None,
    };
}
