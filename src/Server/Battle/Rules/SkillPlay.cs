/*
 * Runs the clauses of one skill in order against the shared BattleState, then pushes the skills
 * that answer it onto state.Due without playing them. Run drives it: for a clause, the first Apply
 * works out side, amount and tiles, and the second changes one target and yields a Change for the
 * listener. Meanwhile hit gathers struck enemy tiles and shieldSkill keeps the skill of a broken
 * shield; Run reads both only after the last clause. Neither is cleared, so a new SkillPlay is
 * needed for every skill.
 */
using Server.Battle.Scripts;

namespace Server.Battle.Rules;

/// <summary>Carries out the script of one skill, and makes due what answers it: counters, close skills and break skills.</summary>
/// <param name="tell">Hears each step, with the state as it is after it.</param>
internal struct SkillPlay(BattleState state, SkillUse use, Action<Step>? tell)
{
    private List<Change>? changes;
    private Tiles hit;
    private SkillUse? shieldSkill;

    /// <summary>DF takes off half of itself, but never more than half of the amount.</summary>
    public static int Damage(int amount, int df) => Math.Max(amount - df / 2, amount / 2);

    /// <param name="chosen">One of the skill's <see cref="Targeting.Options"/>, if it has a choice.</param>
    public void Run(Tiles chosen)
    {
        var own = state[use.Side];
        var other = state[BattleState.Other(use.Side)];
        // Noted before the first clause, so that units which had already fallen are not counted as
        // victims of this skill.
        var (ownLiving, otherLiving) = (own.Living, other.Living);
        var isAction = use.Skill.Type == SkillType.Action;
        if (isAction)
            own.Sp -= use.Skill.Cost;

        // An outcome ends the run at once: SkillEnded is not told and nothing becomes due.
        foreach (var clause in use.Skill.Clauses)
        {
            Apply(clause, chosen);
            if (state.Outcome is not null)
                return;
        }

        // The owner is looked up anew, since a clause may have moved it or taken it off the field.
        // If it has fallen, HasActed stays false, as SetHp left it.
        if (isAction && own.FindTile(use.Owner) is { } tile)
            own[tile].HasActed = own.Living.Contains(tile);
        var (ownFallen, otherFallen) = (ownLiving & own.Fallen, otherLiving & other.Fallen);
        tell?.Invoke(new Step.SkillEnded(use, ownFallen, otherFallen));

        // The last to become due is the first to be played.
        if (isAction)
            MakeDue(BattleState.Other(use.Side), hit & other.Living, SkillType.Counter);
        MakeDue(use.Side, ownFallen, SkillType.Close);
        MakeDue(BattleState.Other(use.Side), otherFallen, SkillType.Close);
        // Pushed last, the shield's skill comes before the close skills of the other side, then
        // those of the own side, then the counters.
        if (shieldSkill is not null)
            state.Due = state.Due.Push(shieldSkill);
    }

    private readonly void MakeDue(int side, Tiles tiles, SkillType type)
    {
        // Tiles and skills are walked backwards because Due is a stack: with units on tiles 2 and
        // 5, tile 5 is pushed first and tile 2 plays first.
        for (var tile = Tiles.Last; tile >= 1 && !tiles.IsEmpty; tile--)
        {
            if (!tiles.Contains(tile))
                continue;
            ref var unit = ref state[side][tile];
            for (var slot = unit.Card.Skills.Length - 1; slot >= 0; slot--)
            {
                if (unit.Card.Skills[slot].Type == type)
                    state.Due = state.Due.Push(new SkillUse(side, unit.Index, unit.Card.Skills[slot], use.Owner));
            }
        }
    }

    private void Apply(Clause clause, Tiles chosen)
    {
        var targeting = new Targeting(state, use);
        if (!targeting.WouldChange(clause))
            return;

        // A new list for each clause, since the step holds on to the one it is given; without a
        // listener none is built.
        changes = tell is null ? null : [];
        var side = targeting.SideOf(clause);
        // AT 3 with an Amount of -5 gives 0, not -2. If the owner stands on no tile, the Amount
        // counts alone.
        var amount = clause.AddsAt && targeting.OwnerTile is { } owner ? Math.Max(0, state[use.Side][owner].At + clause.Amount) : clause.Amount;
        // Tile 0 means no tile here; an effect that reads side[tile] would index the board at -1
        // and throw.
        if (clause.Kind == TargetKind.Leader || clause.Effect == Effect.Recall)
        {
            Apply(clause, side, 0, amount);
        }
        else if (clause.Kind == TargetKind.HandCards)
        {
            // Fixed before the first card goes: an amount of 3 with 2 cards in the hand makes 2
            // rounds.
            for (var count = Math.Min(amount, state[side].HandCount); count > 0; count--)
                Apply(clause, side, 0, amount);
        }
        else
        {
            foreach (var tile in PickTiles(clause, targeting, chosen))
                Apply(clause, side, tile, amount);
        }

        if (changes is { Count: > 0 })
            tell!(new Step.ClauseDone(use, clause, side, changes));
    }

    private Tiles PickTiles(Clause clause, Targeting targeting, Tiles chosen)
    {
        var tiles = targeting.TilesOf(clause);
        if (clause.NeedsTile)
            tiles &= chosen;
        else if (clause.Scope == Scope.AtRandom)
            tiles = Tiles.Only(tiles[state.Dice.Below(tiles.Count)]);
        // Comes after the narrowing, so that a unit which was only a possible target does not
        // counter.
        if (clause is { IsOtherSide: true, IsBlow: true })
            hit |= tiles;
        return tiles;
    }

    /// <summary>Does it to one unit, to one card of the hand or to the leader.</summary>
    /// <param name="tile">The unit's; for a move the one that it goes to.</param>
    private void Apply(Clause clause, int target, int tile, int amount)
    {
        var side = state[target];
        // With an amount of 7, DF 4 leaves 5, while DF 20 leaves 3, as halves are rounded down.
        var change = clause.Effect switch
        {
            Effect.Damage => AddHp(side, tile, -Damage(amount, side[tile].Df)),
            Effect.Pierce => AddHp(side, tile, -amount),
            Effect.Heal => AddHp(side, tile, amount),
            Effect.MaxHp => AddMaxHp(side, tile, amount),
            Effect.At => new Change(side[tile].Index, tile, Add(ref side[tile].At, amount)),
            Effect.Df => new Change(side[tile].Index, tile, Add(ref side[tile].Df, amount)),
            Effect.Agi => new Change(side[tile].Index, tile, Add(ref side[tile].Agi, amount, RuleNumbers.Standard.HighestAgi)),
            Effect.Range => new Change(side[tile].Index, tile, Add(ref side[tile].Range, amount, RuleNumbers.Standard.HighestRange)),
            Effect.Move => Move(side, tile),
            Effect.ReturnToHand => ReturnToHand(side, tile),
            Effect.Recall => Recall(side, new Targeting(state, use).FindRecalled(clause)!.Value),
            Effect.Discard => Discard(side),
            Effect.GainSp => AddSp(side, amount),
            Effect.LoseSp => AddSp(side, -Math.Min(amount, side.Sp)),
            Effect.RaiseElement => RaiseElement(side, amount),
            Effect.Strike => Strike(target),
        };
        changes?.Add(change);
    }

    /// <returns>By how much the value has changed.</returns>
    private static int Add(ref int value, int amount, int highest = int.MaxValue)
    {
        // The change is measured after the clamp: 4 raised by 3 with a highest of 5 returns 1.
        var before = value;
        value = Math.Clamp(value + amount, 0, highest);
        return value - before;
    }

    private static Change AddHp(Side side, int tile, int amount)
    {
        // SetHp clamps too, so a blow of 5 on 3 HP is told as -3.
        var before = side[tile].Hp;
        side.SetHp(tile, before + amount);
        return new Change(side[tile].Index, tile, side[tile].Hp - before);
    }

    private static Change AddMaxHp(Side side, int tile, int amount)
    {
        // MaxHp must change first, because SetHp clamps to it: 10 of 10 raised by 3 becomes 13 of
        // 13, but would stay at 10 HP the other way round.
        var change = Add(ref side[tile].MaxHp, amount);
        side.SetHp(tile, side[tile].Hp + amount);
        return new Change(side[tile].Index, tile, change);
    }

    private readonly Change Move(Side side, int to)
    {
        var from = side.FindTile(use.Owner)!.Value;
        side.Move(from, to);
        return new Change(use.Owner, from, to);
    }

    private static Change ReturnToHand(Side side, int tile)
    {
        // Read before Remove, which empties the tile and its Index with it.
        var card = side[tile].Index;
        side.Remove(tile, Zone.Hand);
        return new Change(card, tile);
    }

    private static Change Recall(Side side, int card)
    {
        var tile = side.Free.First;
        side.Summon(card, tile);
        return new Change(card, tile);
    }

    private readonly Change Discard(Side side)
    {
        var card = state.Dice.Pick([.. side.CardsIn(Zone.Hand)]);
        side.Send(card, Zone.Cemetery);
        return new Change(card);
    }

    private static Change AddSp(Side side, int amount)
    {
        side.Sp += amount;
        return new Change(null, Amount: amount);
    }

    private static Change RaiseElement(Side side, int amount)
    {
        var element = side.Elements.Highest;
        // Only the points up to the highest level are added and told: level 8 raised by 3 gains 1.
        var points = Math.Min(amount, RuleNumbers.Standard.HighestElementLevel - side.Elements[element]);
        side.Elements = side.Elements.Add(element, points);
        return new Change((int)element, Amount: points);
    }

    private Change Strike(int target)
    {
        var side = state[target];
        var shield = side.LoseLife();
        // A shield's skill is kept only when its last life goes, so one with 2 lives gives nothing
        // at the first strike.
        if (shield is not { } index)
            state.Outcome = new Outcome(use.Side, EndReason.LeaderBroken);
        else if (side.LifeOfShield(index) == 0 && side.Shields[index].Skill is { } skill)
            shieldSkill = new SkillUse(target, index, skill);
        return new Change(shield);
    }
}
