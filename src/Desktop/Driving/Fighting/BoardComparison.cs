using Game.Battle;
using Game.Cards;
using Server.Battle;

namespace Desktop.Driving;

/// <summary>Holds what the game believes of a battle against what the server knows.</summary>
internal static class BoardComparison
{
    /// <summary>The first thing in which they differ, in words; null when there is none.</summary>
    /// <param name="areSetCardsSecret">Whether the server has put cards into the slots of which it has not told yet.</param>
    public static string? FindDifference(BattleManager battle, BattleView server, bool areSetCardsSecret)
    {
        return Compare("own", Read(battle.Players.Self, battle.BattleArea.MyArea), server.Own)
            ?? Compare("other", Read(battle.Players.Opponent, battle.BattleArea.OpponentArea), server.Other);

        string? Compare(string whose, SideView shown, SideView known) => Describe(shown, areSetCardsSecret).Zip(Describe(known, areSetCardsSecret))
            .Where(pair => pair.First != pair.Second)
            .Select(pair => $"the {whose} side has {pair.First}, on the server {pair.Second}")
            .FirstOrDefault();
    }

    /// <summary>All that the game shows of both sides, in one line that is the same from whichever side it is seen.</summary>
    public static string Describe()
    {
        var battle = BattleManager.Instance ?? throw new InvalidOperationException("there is no battle");
        var facts = battle.BattleArea.PlayerAreaList.OrderBy(area => area.PlayerId)
            .SelectMany(area => Describe(Read(battle.Players.PlayerById(area.PlayerId)!, area), areSetCardsSecret: false));
        return string.Join("; ", facts.Select(fact => fact.Trim()).Prepend($"turn {battle.Turn.Value}"));
    }

    private static SideView Read(IBattlePlayer player, PlayerArea area) => new(
        player.SP.Value,
        player.Life.Value,
        [.. player.GetAllElements().Select(level => level.TotalPoints)],
        [.. area.GetSquaresByUnitExist().Select(tile => Read(tile.Index, tile.Unit!))],
        area.PlacingArea.Card?.Index,
        [.. player.CurrentDeck.InDeck.Where(card => card != area.PlacingArea.Card).Select(card => card.Index)],
        [.. player.CurrentDeck.Cemetery.Select(card => card.Index)],
        [.. area.ShieldHandler.All.Select(shield => shield.Life.Value)]);

    private static UnitView Read(int tile, ICard unit) =>
        new(tile, unit.Index, unit.Hp, unit.MaxHp, unit.Atk, unit.Def, unit.Agi, unit.Range, unit.IsRankedUp);

    private static IEnumerable<string> Describe(SideView side, bool areSetCardsSecret)
    {
        yield return $"{side.Sp} SP";
        yield return $"{side.Life} life";
        yield return $"the levels {string.Join(' ', side.Elements)}";
        yield return $"the shields {string.Join(' ', side.ShieldLives)}";
        yield return $"the cemetery {string.Join(' ', side.Cemetery.Order())}";
        yield return $"units on {string.Join(' ', side.Units.Select(unit => unit.Tile))}";

        // The game takes the rank from a unit only as it turns its back, a step after the blow.
        foreach (var unit in side.Units)
            yield return $"{unit with { IsRankedUp = unit is { IsRankedUp: true, Hp: > 0 } }}";
        if (areSetCardsSecret)
            yield break;
        yield return $"the slot {side.Slot}";
        yield return $"the hand {string.Join(' ', side.Hand.Order())}";
    }
}
