namespace Server.Battle.Rules;

/// <summary>A battle with all its steps so far. The same set-up and choices always make the same one.</summary>
internal sealed class Playthrough
{
    private readonly List<Moment> moments = [];
    private readonly List<(int Side, Choice Choice)> choices = [];
    private readonly BattleState beginning;
    private readonly Referee referee;

    public Playthrough(Setup setup, Catalogue catalogue)
    {
        Setup = setup;
        State = setup.Build(catalogue);
        beginning = State.Copy();
        referee = new Referee(State, step => moments.Add(new Moment(step, State.Copy())));
        referee.Begin();
    }

    public Setup Setup { get; }

    /// <summary>After the last step, with what has been chosen since.</summary>
    public BattleState State { get; }

    public IReadOnlyList<Moment> Moments => moments;

    public IReadOnlyList<(int Side, Choice Choice)> Choices => choices;

    public BattleState Before(int step) => step == 0 ? beginning : moments[step - 1].After;

    /// <summary>Takes a choice if it is legal; any other changes nothing.</summary>
    public bool TryTake(int side, Choice choice)
    {
        if (!Legal.Allows(State, side, choice))
            return false;
        choices.Add((side, choice));
        referee.Take(side, choice);
        return true;
    }
}
