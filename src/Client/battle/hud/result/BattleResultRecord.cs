using System.Globalization;
using Requests;

namespace Game.Battle;

/// <summary>Carries what a battle has brought into the player's record, so that the menu shows it without asking the server.</summary>
internal static class BattleResultRecord
{
    /// <summary>What the result does not tell stays as it is.</summary>
    public static void Save(BattleResultData result, User player)
    {
        if (result.Level is { } level)
            player.SetLevel(level.Current);
        if (LevelsOf(result.Experience) is [.., var highest])
        {
            player.SetCurrentLevelExp(highest.Current);
            player.SetNextLevelExp(highest.Requirement);
        }

        if (result.Ranking is not { Rank: { } rank } ranking)
            return;
        var standing = rank.Detail?.LastOrDefault();
        if (standing?.Rank is { } grade)
            player.SetRank(grade.Grade, grade.Level);
        if (standing?.Win is { } wins)
            player.SetWin(wins.Current, wins.Before, wins.Requirement);
        if (standing?.Loss is { } losses)
            player.SetLose(losses.Current, losses.Before, losses.Requirement);
        if (ranking.BattlePoint is { } battlePoints)
        {
            player.SetCurrentBp(battlePoints.Current);
            player.SetPointRank(battlePoints.Position);
        }

        if (ranking.RatingPoint is { } rating)
        {
            player.SetCurrentRp(rating.Current);
            player.SetPointRank(rating.Position);
        }
    }

    /// <summary>The levels that the experience runs through, from the lowest; the server's map has no order.</summary>
    public static BattleResultData.DetailData[] LevelsOf(BattleResultData.ExpData? exp) =>
    [
        .. (exp?.Details ?? []).OrderBy(entry => int.TryParse(entry.Key, CultureInfo.InvariantCulture, out var level) ? level : 0)
            .Select(entry => entry.Value).OfType<BattleResultData.DetailData>(),
    ];
}
