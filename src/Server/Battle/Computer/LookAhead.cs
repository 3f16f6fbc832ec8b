using Server.Battle.Rules;

namespace Server.Battle.Computer;

/// <summary>
/// Tries the most promising choices on copies and lets both sides play on greedily. Its effort is a count of play-outs, never a time,
/// so that a seed repeats on any machine.
/// </summary>
internal static class LookAhead
{
    private const int PlayOuts = 4;
    private const int Actions = 4;
    private const int Cards = 5;
    private const int OtherTiles = 3;

    /// <summary>A set card fights only from the next turn on, so placings are followed further.</summary>
    private const int TurnsAfterAction = 2;
    private const int TurnsAfterPlacing = 3;

    public static Choice Choose(BattleState state, int side)
    {
        // All choices meet the same rolls of the dice, so that luck does not rank them.
        var seeds = Enumerable.Range(0, PlayOuts).Select(_ => state.Dice.Next()).ToList();
        var ranking = GreedyPlay.Rank(state, side).ConvertAll(entry => entry.Choice);
        if (ranking[0] is not Choice.Place)
            return FindBest(ranking.Take(Actions), TurnsAfterAction);

        var best = (Choice.Place)FindBest(ranking.Take(Cards), TurnsAfterPlacing);
        var summons = GreedyPlay.RankTiles(state, side).Skip(1).Take(OtherTiles).Select(summon => best with { Tile = summon.Tile });
        return FindBest(summons.Prepend(best), TurnsAfterPlacing);

        Choice FindBest(IEnumerable<Choice> choices, int turns) => choices.Count() == 1 ? choices.First() : choices.MaxBy(choice => seeds.Sum(seed => PlayOut(state, side, choice, turns, seed)))!;
    }

    private static int PlayOut(BattleState state, int side, Choice choice, int turns, ulong seed)
    {
        var trial = state.Copy();
        trial.Dice = new Dice(seed);
        var referee = new Referee(trial);
        referee.Take(side, choice);
        while (trial.Outcome is null && trial.Turn < state.Turn + turns)
        {
            var next = trial.Awaits(side) ? side : BattleState.Other(side);
            referee.Take(next, GreedyPlay.Choose(trial, next));
        }

        // Of two wins the sooner one is surer, of two defeats the later one leaves more hope.
        var worth = Appraisal.Of(trial, side);
        return trial.Outcome is null ? worth : worth / (1 + trial.Turn - state.Turn);
    }
}
