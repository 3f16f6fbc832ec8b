using Server.Battle.Rules;

/// <summary>One battle on the rules alone, and what was counted in it.</summary>
internal sealed class Bout
{
    private const int Midway = 6;
    private const int SecondsPerSkill = 2;
    private const int SecondsToPlace = 12;
    private const int SecondsToAct = 4;

    private readonly BattleState state;

    /// <param name="swap">The first contender takes the second seat.</param>
    public Bout(Catalogue catalogue, Contender one, Contender other, ulong seed, bool swap = false)
    {
        Contender[] seats = swap ? [other, one] : [one, other];
        var dice = new Dice(seed);
        state = new Setup { First = seats[0].Deck, Second = seats[1].Deck, Seed = dice.Next() }.Build(catalogue);
        var referee = new Referee(state, Count);
        referee.Begin();
        while (state.Outcome is null)
        {
            var side = state.Awaits(0) ? 0 : 1;
            referee.Take(side, seats[side].Choose(state, side, dice.Next()));
        }

        Score = Winner is null ? 0.5 : Winner == (swap ? 1 : 0) ? 1 : 0;
    }

    /// <summary>The first contender's: 1 for a win, a half for a draw.</summary>
    public double Score { get; }

    public int? Winner => state.Outcome!.Winner;

    public int Turns => state.Turn;

    public int Steps { get; private set; }

    /// <summary>What it would take two people.</summary>
    public int Seconds { get; private set; }

    /// <summary>The side with less life after the sixth turn.</summary>
    public int? Behind { get; private set; }

    /// <summary>So many battles for each pair, with the seats changing, on all cores.</summary>
    public static Bout[] Series(Catalogue catalogue, ulong seed, int count, IEnumerable<(Contender One, Contender Other)> pairs) =>
    [
        .. pairs.SelectMany(pair => Enumerable.Repeat(pair, count)).Index().AsParallel().AsOrdered()
            .Select(entry => new Bout(catalogue, entry.Item.One, entry.Item.Other, (seed << 32) + (ulong)entry.Index, swap: entry.Index % 2 == 1)),
    ];

    private void Count(Step step)
    {
        Steps++;
        Seconds += step switch
        {
            Step.SkillBegan => SecondsPerSkill,
            Step.TurnBegan => SecondsToPlace,
            Step.ActionAsked => SecondsToAct,
            _ => 0,
        };
        if (step is Step.TurnEnded && state.Turn == Midway + 1 && state[0].Life != state[1].Life)
            Behind = state[0].Life < state[1].Life ? 0 : 1;
    }
}
