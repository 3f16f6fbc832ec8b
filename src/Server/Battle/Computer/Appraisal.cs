using Server.Battle.Rules;
using Server.Battle.Scripts;

namespace Server.Battle.Computer;

/// <summary>How good a position is for a side. The unit of measure is one HP of a living unit.</summary>
internal static class Appraisal
{
    public const int Sp = 9;

    private const int Victory = 100_000;
    private const int Life = 70;

    /// <summary>Divided by the life that is left: the last ones weigh most.</summary>
    private const int Peril = 200;
    private const int ElementLevel = 4;
    private const int Presence = 50;
    private const int At = 2;
    private const int Agi = 5;
    private const int Range = 6;
    private const int UsefulRange = 3;
    private const int Skill = 10;
    private const int OpenColumn = 36;

    /// <summary>What a unit that strikes from afar gains, for each row, by standing back.</summary>
    private const int Shelter = 3;

    public static int Of(BattleState state, int side)
    {
        if (state.Outcome is { } outcome)
            return outcome.Winner is null ? 0 : outcome.Winner == side ? Victory : -Victory;
        var (own, other) = (state[side], state[BattleState.Other(side)]);
        return Of(own, other) - Of(other, own);
    }

    /// <summary>What a unit card will be worth on the field.</summary>
    public static int Of(Card card)
    {
        var worth = Of(new Unit(card, 0), true);
        foreach (var skill in card.Skills)
            worth += skill.Type == SkillType.Open ? 0 : Skill;
        return worth;
    }

    private static int Of(Side own, Side other)
    {
        var worth = Life * own.Life - Peril / own.Life + Sp * own.Sp + ElementLevel * own.Elements.Sum;
        foreach (var tile in own.Living)
        {
            var canFight = Reach.GetsPastOwnRows(own, tile);
            worth += Of(own[tile], canFight);
            if (canFight)
                worth += Shelter * Tiles.RowOf(tile) * (own[tile].Range > 1 ? 1 : -1) + (other.Living.Overlaps(Tiles.ColumnOf(tile)) ? 0 : OpenColumn);
        }

        foreach (var tile in own.Fallen)
        {
            var card = own[tile].Card;
            var canRevive = !own[tile].IsAbandoned && own.FindInHand(card.BaseId) is not null;
            worth += canRevive ? -Sp * card.RevivalSp : Sp * card.Level - Life;
        }

        return worth + (own.Slot is { } waiting && !own.Cards[waiting].IsSpell ? Of(own.Cards[waiting]) : 0);
    }

    private static int Of(in Unit unit, bool canFight) =>
        Presence + unit.Hp + unit.Df / 2 + Agi * unit.Agi + Range * Math.Min(unit.Range, UsefulRange) + (canFight ? At * unit.At : unit.At / 2);
}
