using Server.Battle.Computer;
using Server.Battle.Rules;

namespace Server.Battle;

/// <summary>A battle as it stands after one step, from one seat. A game that is asked for a choice should show exactly this.</summary>
public sealed class BattleView
{
    private readonly BattleState state;
    private readonly int side;
    private readonly ulong seed;

    internal BattleView(BattleState state, int side, ulong seed)
    {
        this.state = state;
        this.side = side;
        this.seed = seed;
    }

    public required long RoomId { get; init; }

    /// <summary>Of the step's message.</summary>
    public required int TransactionId { get; init; }

    /// <inheritdoc cref="TransactionId"/>
    public required int ActionCode { get; init; }

    /// <summary>Whether the step waits for a choice of this seat.</summary>
    public required bool AwaitsChoice { get; init; }

    public int Turn => state.Turn;

    public SideView Own => SideView.Of(state[side]);

    public SideView Other => SideView.Of(state[BattleState.Other(side)]);

    internal Choice? Solved { get; init; }

    /// <summary>What the scenario's solution says, else what the computer would choose in this seat; always the same for one step and level.</summary>
    /// <param name="level">From 1 to 4; 0 chooses at random.</param>
    public ChoiceView? Advise(int level = ComputerPlayer.Greedy) => AwaitsChoice ? Describe(Solved ?? ComputerPlayer.Choose(state, side, level, seed)) : null;

    private ChoiceView Describe(Choice choice) => choice switch
    {
        Choice.Act action => new ChoiceView { SkillId = action.Skill },
        Choice.Aim aim => new ChoiceView { Tile = aim.Tile, IsOnOtherSide = state.Aiming!.Skill.Choosing!.IsOtherSide },
        _ => DescribePlacing((Choice.Place)choice),
    };

    private ChoiceView DescribePlacing(Choice.Place placing) => new()
    {
        Tile = placing.Tile,
        RevivedTiles = [.. placing.Revivals.Select(revival => state[side].FindTile(revival.Card)!.Value)],
        RevivalCopies = [.. placing.Revivals.Select(revival => revival.Copy)],
        Points = Array.ConvertAll(ElementLevels.Elements, element => placing.Points[element]),
        CardIndex = placing.Card,
    };
}
