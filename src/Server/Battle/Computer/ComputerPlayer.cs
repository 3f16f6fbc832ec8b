using Server.Battle.Rules;

namespace Server.Battle.Computer;

/// <summary>The computer in a seat. It sees no more than a person would there, and the same position and seed always give the same choice.</summary>
internal static class ComputerPlayer
{
    /// <summary>Plays at random; no opponent has this level, but the others are measured against it.</summary>
    public const int Random = 0;
    public const int Greedy = 3;
    public const int Strongest = 4;

    /// <summary>Of a hundred choices at each level below the greedy one, so many are made at random.</summary>
    private static readonly int[] blundersPerHundred = [100, 50, 20];

    /// <summary>The choice of a side that the battle awaits.</summary>
    public static Choice Choose(BattleState state, int side, int level, ulong seed)
    {
        var dice = new Dice(seed);
        var view = Sight.Of(state, side, dice.Next());
        if (level < Greedy && dice.Below(100) < blundersPerHundred[level])
            return dice.Pick(Legal.Choices(view, side));
        return level == Strongest ? LookAhead.Choose(view, side) : GreedyPlay.Choose(view, side);
    }

    /// <summary>What works out the next choice of a side, after the fixed ones of its set-up. It may be run on any thread.</summary>
    public static Func<Choice> Prepare(Playthrough battle, int side, int level)
    {
        var made = battle.Choices.Count(choice => choice.Side == side);
        if (battle.Setup[side].FixedChoices.ElementAtOrDefault(made) is { } given && Legal.Allows(battle.State, side, given))
            return () => given;

        var state = battle.State.Copy();
        var seed = new Dice(battle.Setup.Seed + (ulong)(made * BattleState.Sides.Length + side + 1)).Next();
        return () => Choose(state, side, level, seed);
    }

    /// <summary>Makes all choices that are the computer's by the set-up, until a person's is needed or the battle is over.</summary>
    public static void PlayOn(Playthrough battle)
    {
        while (Array.FindIndex(BattleState.Sides, side => battle.Setup[side].ComputerLevel is not null && battle.State.Awaits(side)) is >= 0 and var side)
        {
            if (!battle.TryTake(side, Prepare(battle, side, battle.Setup[side].ComputerLevel!.Value)()))
                throw new InvalidOperationException("The computer has made an illegal choice.");
        }
    }
}
