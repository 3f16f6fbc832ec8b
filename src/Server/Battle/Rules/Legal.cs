using Server.Battle.Scripts;
using Server.Cards;

namespace Server.Battle.Rules;

/// <summary>What may be chosen. The players' menus, the referee's checks and the computer all ask here.</summary>
internal static class Legal
{
    /// <summary>
    /// What the side may choose now, conceding aside. Of placings that come to the same, one is listed, and element points only as far as
    /// a card or a rank-up asks for them; a player may buy more.
    /// </summary>
    public static IReadOnlyList<Choice> Choices(BattleState state, int side)
    {
        if (!state.Awaits(side))
            return [];
        if (state.Aiming is { } use)
            return [.. new Targeting(state, use).Options.Select(tile => new Choice.Aim(tile))];
        if (state.Actor is { } actor)
            return [.. Actions(state, side, actor.Tile).Select(action => new Choice.Act(action.Skill.Id))];
        return [.. Placings(state[side])];
    }

    public static bool Allows(BattleState state, int side, Choice choice) => choice switch
    {
        Choice.Concede => state.Outcome is null,
        Choice.Place placing => state.Stage == Stage.Place && state.Awaits(side) && placing == Mend(state[side], placing),
        _ => state.Stage != Stage.Place && Choices(state, side).Contains(choice),
    };

    /// <summary>What is chosen for a player whose time has run out: as little as the rules allow.</summary>
    public static Choice Least(BattleState state, int side)
    {
        if (state.Aiming is { } use)
            return new Choice.Aim(new Targeting(state, use).Options.First);
        return state.Actor is { } actor ? new Choice.Act(state[side][actor.Tile].Card.Basics!.Rest.Id) : Mend(state[side], new Choice.Place());
    }

    /// <summary>The actions of a unit. It may always rest; all else must be paid for and change something.</summary>
    public static List<SkillUse> Actions(BattleState state, int side, int tile)
    {
        var card = state[side][tile].Card;
        var index = state[side][tile].Index;
        var basics = card.Basics!;
        var actions = new List<SkillUse>();
        Offer(basics.Attack);
        actions.Add(new SkillUse(side, index, basics.Rest));
        Offer(basics.Move);
        Offer(state[BattleState.Other(side)].HasShield ? basics.ShieldBreak : basics.LeaderBreak);
        foreach (var skill in card.Skills)
            Offer(skill);
        return actions;

        void Offer(Skill skill)
        {
            if (skill.Type != SkillType.Action || skill.Cost > state[side].Sp)
                return;
            var use = new SkillUse(side, index, skill);
            if (new Targeting(state, use).WouldChangeAnything)
                actions.Add(use);
        }
    }

    /// <summary>
    /// The legal placing that is nearest to a wish. The waiting unit is summoned in any case; what SP does not cover is dropped,
    /// the card first, then points, then revivals.
    /// </summary>
    public static Choice.Place Mend(Side side, Choice.Place wish)
    {
        int? tile = side.Slot is null ? null : wish.Tile is { } wished && side.Free.Contains(wished) ? wished : side.Free.First;
        var placing = new Choice.Place(tile);
        foreach (var revival in wish.Revivals)
        {
            if (CanRevive(side, placing, revival))
                placing = placing with { Revivals = [.. placing.Revivals, revival] };
        }

        foreach (var element in ElementLevels.Elements)
        {
            var most = Math.Min(RuleNumbers.Standard.HighestElementLevel - side.Elements[element], SpAfter(side, placing));
            if (wish.Points[element] > 0)
                placing = placing with { Points = placing.Points.Add(element, Math.Min(wish.Points[element], most)) };
        }

        return wish.Card is { } card && WithCard(side, placing, card) is { } whole && whole.Points == placing.Points ? whole : placing;
    }

    public static int SpAfter(Side side, Choice.Place placing)
    {
        var sp = side.Sp - placing.Points.Sum - (placing.Card is { } card ? side.Cards[card].Level : 0);
        for (var i = 0; i < placing.Revivals.Count; i++)
            sp -= side.Cards[placing.Revivals[i].Card].RevivalSp;
        return sp;
    }

    /// <summary>The placing with the unit on this tile revived as well, if that can be paid.</summary>
    public static Choice.Place? WithRevival(Side side, Choice.Place placing, int tile)
    {
        var unit = side[tile];
        for (var copy = side.FindInHand(unit.Card.BaseId); copy is { } index; copy = side.FindInHand(unit.Card.BaseId, index + 1))
        {
            if (CanRevive(side, placing, new Revival(unit.Index, index)))
                return placing with { Revivals = [.. placing.Revivals, new Revival(unit.Index, index)] };
        }

        return null;
    }

    /// <summary>The placing with this card set and the element points that it lacks, if all can be paid.</summary>
    public static Choice.Place? WithCard(Side side, Choice.Place placing, int index)
    {
        if (!IsUnspent(side, placing, index))
            return null;
        var card = side.Cards[index];
        var lacking = Lacking(side, placing, card.Element, card.Level);
        return SpAfter(side, placing) >= card.Level + lacking ? placing with { Card = index, Points = placing.Points.Add(card.Element, lacking) } : null;
    }

    /// <summary>The placing with an element raised to a level that it does not yet have, if that can be paid.</summary>
    public static Choice.Place? WithLevel(Side side, Choice.Place placing, Element element, int level)
    {
        var lacking = Lacking(side, placing, element, level);
        return lacking > 0 && SpAfter(side, placing) >= lacking ? placing with { Points = placing.Points.Add(element, lacking) } : null;
    }

    /// <summary>The placing with each card that could be set, one copy of each.</summary>
    public static List<Choice.Place> WithEachCard(Side side, Choice.Place placing)
    {
        var placings = new List<Choice.Place>();
        for (var index = 0; index < side.Cards.Length; index++)
        {
            var baseId = side.Cards[index].BaseId;
            var isListed = false;
            foreach (var other in placings)
                isListed |= side.Cards[other.Card!.Value].BaseId == baseId;
            if (!isListed && WithCard(side, placing, index) is { } withCard)
                placings.Add(withCard);
        }

        return placings;
    }

    private static IEnumerable<Choice.Place> Placings(Side side)
    {
        List<Choice.Place> placings = [new()];
        foreach (var tile in side.Fallen)
            AddVariants(placing => WithRevival(side, placing, tile));
        placings.AddRange([.. placings.SelectMany(placing => WithEachCard(side, placing))]);
        foreach (var card in side.CardsIn(Zone.Field).Concat(side.CardsIn(Zone.Slot)).Select(index => side.Cards[index]))
            AddVariants(placing => card.RankUpLevel is { } level ? WithLevel(side, placing, card.Element, level) : null);
        return side.Slot is null ? placings : side.Free.SelectMany(tile => placings.Select(placing => placing with { Tile = tile }));

        void AddVariants(Func<Choice.Place, Choice.Place?> vary) => placings = [.. placings.Union(placings.Select(vary).OfType<Choice.Place>())];
    }

    private static int Lacking(Side side, Choice.Place placing, Element element, int level) =>
        Math.Max(0, level - side.Elements[element] - placing.Points[element]);

    private static bool IsUnspent(Side side, Choice.Place placing, int card)
    {
        var isUnspent = side.IsInHand(card) && placing.Card != card;
        for (var i = 0; i < placing.Revivals.Count; i++)
            isUnspent &= placing.Revivals[i].Copy != card;
        return isUnspent;
    }

    private static bool CanRevive(Side side, Choice.Place placing, Revival revival) =>
        side.FindTile(revival.Card) is { } tile
        && side.Fallen.Contains(tile)
        && placing.Revivals.All(other => other.Card != revival.Card)
        && IsUnspent(side, placing, revival.Copy)
        && side.Cards[revival.Copy].BaseId == side[tile].Card.BaseId
        && SpAfter(side, placing) >= side[tile].Card.RevivalSp;
}
