using Server.Battle.Rules;
using Server.Battle.Scripts;

namespace Server.Battle.Computer;

/// <summary>How good a position is for a side. The unit of measure is one HP of a living unit.</summary>
internal static class Appraisal
{
    public const int Sp = 20;

    private const int Victory = 4_000;
    private const int Life = 90;

    /// <summary>Divided by the life that is left: the last ones weigh most.</summary>
    private const int Peril = 400;
    private const int ElementLevel = 8;
    private const int Presence = 160;
    private const int At = 12;
    private const int Agi = 3;
    private const int Range = 9;
    private const int UsefulRange = 3;
    private const int Skill = 10;
    private const int OpenColumn = 26;
    private const int Df = 3;
    private const int HandCard = 12;

    /// <summary>The percentage of its worth that a unit keeps while it lies fallen and can be revived.</summary>
    private const int Revivable = 48;

    /// <summary>The percentage of its AT that counts while a unit stands too far back to fight.</summary>
    private const int Idle = 20;

    /// <summary>What a unit that strikes from afar gains, for each row, by standing back.</summary>
    private const int Shelter = 6;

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
        var worth = Life * own.Life - Peril / own.Life + Sp * own.Sp + ElementLevel * own.Elements.Sum + HandCard * own.HandCount;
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
            worth += canRevive ? Of(card) * Revivable / 100 - Sp * card.RevivalSp : Sp * card.Level - Life;
        }

        return worth + (own.Slot is { } waiting && !own.Cards[waiting].IsSpell ? Of(own.Cards[waiting]) : 0);
    }

    private static int Of(in Unit unit, bool canFight) =>
        Presence + unit.Hp + (Df * unit.Df + At * unit.At * (canFight ? 100 : Idle) / 100) / 10 + Agi * unit.Agi + Range * Math.Min(unit.Range, UsefulRange);
}
