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
        var (ownLiving, otherLiving) = (own.Living, other.Living);
        var isAction = use.Skill.Type == SkillType.Action;
        if (isAction)
            own.Sp -= use.Skill.Cost;

        foreach (var clause in use.Skill.Clauses)
        {
            Apply(clause, chosen);
            if (state.Outcome is not null)
                return;
        }

        if (isAction && own.FindTile(use.Owner) is { } tile)
            own[tile].HasActed = own.Living.Contains(tile);
        var (ownFallen, otherFallen) = (ownLiving & own.Fallen, otherLiving & other.Fallen);
        tell?.Invoke(new Step.SkillEnded(use, ownFallen, otherFallen));

        // The last to become due is the first to be played.
        if (isAction)
            MakeDue(BattleState.Other(use.Side), hit & other.Living, SkillType.Counter);
        MakeDue(use.Side, ownFallen, SkillType.Close);
        MakeDue(BattleState.Other(use.Side), otherFallen, SkillType.Close);
        if (shieldSkill is not null)
            state.Due = state.Due.Push(shieldSkill);
    }

    private readonly void MakeDue(int side, Tiles tiles, SkillType type)
    {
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

        changes = tell is null ? null : [];
        var side = targeting.SideOf(clause);
        if (clause.Effect == Effect.Recall)
            Recall(state[side], targeting.FindRecalled(clause)!.Value);
        else if (clause.Effect == Effect.Move)
            Move(state[side], targeting.OwnerTile!.Value, chosen.First);
        else if (clause.Kind == TargetKind.HandCards)
            Discard(state[side], clause.Amount);
        else if (clause.Kind == TargetKind.Leader)
            ApplyToLeader(clause, side);
        else
            ApplyToUnits(clause, state[side], targeting, chosen);

        if (changes is { Count: > 0 })
            tell!(new Step.ClauseDone(use, clause, side, changes));
    }

    private readonly void Recall(Side side, int card)
    {
        var tile = side.Free.First;
        side.Summon(card, tile);
        changes?.Add(new Change(card, tile));
    }

    private readonly void Move(Side side, int from, int to)
    {
        side.Move(from, to);
        changes?.Add(new Change(use.Owner, from, to));
    }

    private readonly void Discard(Side side, int count)
    {
        var hand = side.CardsIn(Zone.Hand).ToList();
        for (var i = 0; i < count && hand.Count > 0; i++)
        {
            var card = state.Dice.Pick(hand);
            hand.Remove(card);
            side.Send(card, Zone.Cemetery);
            changes?.Add(new Change(card));
        }
    }

    private void ApplyToLeader(Clause clause, int target)
    {
        var side = state[target];
        switch (clause.Effect)
        {
            case Effect.GainSp or Effect.LoseSp:
                var sp = clause.Effect == Effect.GainSp ? clause.Amount : -Math.Min(clause.Amount, side.Sp);
                side.Sp += sp;
                changes?.Add(new Change(null, Amount: sp));
                break;
            case Effect.RaiseElement:
                var element = side.Elements.Highest;
                var points = Math.Min(clause.Amount, RuleNumbers.Standard.HighestElementLevel - side.Elements[element]);
                side.Elements = side.Elements.Add(element, points);
                changes?.Add(new Change((int)element, Amount: points));
                break;
            default:
                var shield = side.LoseLife();
                changes?.Add(new Change(shield));
                if (shield is not { } index)
                    state.Outcome = new Outcome(use.Side, EndReason.LeaderBroken);
                else if (side.LifeOfShield(index) == 0 && side.Shields[index].Skill is { } skill)
                    shieldSkill = new SkillUse(target, index, skill);
                break;
        }
    }

    private void ApplyToUnits(Clause clause, Side side, Targeting targeting, Tiles chosen)
    {
        var tiles = targeting.TilesOf(clause);
        if (clause.NeedsTile)
            tiles &= chosen;
        else if (clause.Scope == Scope.AtRandom)
            tiles = Tiles.Only(tiles[state.Dice.Below(tiles.Count)]);
        if (clause is { IsOtherSide: true, Effect: Effect.Damage or Effect.Pierce })
            hit |= tiles;

        var amount = clause.AddsAt && targeting.OwnerTile is { } owner ? Math.Max(0, state[use.Side][owner].At + clause.Amount) : clause.Amount;
        foreach (var tile in tiles)
        {
            var card = side[tile].Index;
            var change = ApplyToUnit(clause.Effect, side, tile, amount);
            changes?.Add(new Change(card, tile, change));
        }
    }

    /// <returns>By how much the value has changed.</returns>
    private static int ApplyToUnit(Effect effect, Side side, int tile, int amount)
    {
        ref var unit = ref side[tile];
        var before = unit;
        switch (effect)
        {
            case Effect.At:
                return (unit.At = Math.Max(0, unit.At + amount)) - before.At;
            case Effect.Df:
                return (unit.Df = Math.Max(0, unit.Df + amount)) - before.Df;
            case Effect.Agi:
                return (unit.Agi = Math.Clamp(unit.Agi + amount, 0, RuleNumbers.Standard.HighestAgi)) - before.Agi;
            case Effect.Range:
                return (unit.Range = Math.Clamp(unit.Range + amount, 0, RuleNumbers.Standard.HighestRange)) - before.Range;
            case Effect.MaxHp:
                unit.MaxHp = Math.Max(0, unit.MaxHp + amount);
                side.SetHp(tile, unit.Hp + amount);
                return unit.MaxHp - before.MaxHp;
            case Effect.ReturnToHand:
                side.Remove(tile, Zone.Hand);
                return 0;
            default:
                side.SetHp(tile, unit.Hp + (effect == Effect.Heal ? amount : effect == Effect.Pierce ? -amount : -Damage(amount, unit.Df)));
                return unit.Hp - before.Hp;
        }
    }
}
