namespace Server.Battle.Rules;

/// <summary>How a battle begins. Puzzles, lessons and story battles differ from any other battle only in this.</summary>
internal sealed record Setup
{
    public SideSetup First { get; init; } = new();

    public SideSetup Second { get; init; } = new();

    public ulong Seed { get; init; }

    public int Turn { get; init; } = 1;

    /// <summary>Begins with the battle phase in place of a placing.</summary>
    public bool SkipsPlacing { get; init; }

    /// <summary>The side with precedence in the first turn; else it is drawn from the seed.</summary>
    public int? Precedence { get; init; }

    /// <summary>The first side loses unless it has won by the end of this turn.</summary>
    public int? TurnLimit { get; init; }

    /// <summary>The dialogues to be spoken, each by its id, with its turn.</summary>
    public IReadOnlyDictionary<int, int> Dialogues { get; init; } = new Dictionary<int, int>();

    public SideSetup this[int side] => side == 0 ? First : Second;

    public BattleState Build(Catalogue catalogue)
    {
        var state = new BattleState(First.Build(catalogue), Second.Build(catalogue))
        {
            Dice = new Dice(Seed),
            Turn = Turn,
            Stage = SkipsPlacing ? Stage.JoinBattlePhase : Stage.BeginTurn,
            TurnLimit = TurnLimit,
        };
        state.Precedence = Precedence ?? state.Dice.Below(BattleState.Sides.Length);

        bool IsInDecks(int baseId) => BattleState.Sides.Any(side => state[side].Cards.Any(card => card.BaseId == baseId));
        state.Dialogues =
        [
            .. Dialogues.Select(told => catalogue.Dialogues[told.Key] with { Turn = told.Value }),
            .. catalogue.Greetings.Where(greeting => IsInDecks(greeting.FirstBaseId) && IsInDecks(greeting.SecondBaseId)),
        ];
        return state;
    }
}
