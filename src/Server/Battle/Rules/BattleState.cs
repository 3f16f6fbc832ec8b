using System.Collections.Immutable;

namespace Server.Battle.Rules;

/// <summary>Where a battle stands: all that the rules need to go on, and cheap to copy. The sides are 0 and 1.</summary>
internal sealed class BattleState(Side first, Side second)
{
    public static readonly int[] Sides = [0, 1];

    /// <summary>A field, since rolling changes it.</summary>
    public Dice Dice;

    private Side first = first;
    private Side second = second;

    public int Turn { get; set; } = 1;

    public Phase Phase { get; set; }

    public Stage Stage { get; set; }

    /// <summary>The side that goes first where nothing else decides. It changes each turn.</summary>
    public int Precedence { get; set; }

    /// <summary>Side 0 loses unless it has won by the end of this turn.</summary>
    public int? TurnLimit { get; init; }

    /// <summary>Those not yet spoken.</summary>
    public ImmutableArray<Dialogue> Dialogues { get; set; } = [];

    /// <summary>The skills that are to be played, the next on top.</summary>
    public ImmutableStack<SkillUse> Due { get; set; } = [];

    /// <summary>The unit whose action is to be chosen.</summary>
    public (int Side, int Tile)? Actor { get; set; }

    /// <summary>The skill whose tile is to be chosen.</summary>
    public SkillUse? Aiming { get; set; }

    public Outcome? Outcome { get; set; }

    public Side this[int side] => side == 0 ? first : second;

    public static int Other(int side) => 1 - side;

    /// <summary>Whether the battle waits for a choice of this side.</summary>
    public bool Awaits(int side) =>
        Outcome is null && (Actor?.Side == side || Aiming?.Side == side || (Stage == Stage.Place && this[side].Placing is null));

    public BattleState Copy()
    {
        var copy = (BattleState)MemberwiseClone();
        copy.first = first.Copy();
        copy.second = second.Copy();
        return copy;
    }
}
