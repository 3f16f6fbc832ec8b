namespace Server.Tutorials;

/// <summary>
/// One scene of a guided battle. Most are told when the player's next choice opens, in their order: those without a <see cref="Touch"/> explain,
/// and the one with it stays while the player does as it says.
/// </summary>
/// <param name="Scene">Its number in the game's sheet; no guide has one twice.</param>
internal sealed record Line(int Scene)
{
    /// <summary>The part of the solution's next choice that it asks for.</summary>
    public Touch? Touch { get; init; }

    /// <summary>A moment between choices, at which the battle waits for it.</summary>
    public Point? At { get; init; }

    /// <summary>The turn of <see cref="At"/>; any where none is given.</summary>
    public int? Turn { get; init; }

    /// <summary>What stays bright while the rest of the screen is dark.</summary>
    public IReadOnlyList<InstructionType> Lights { get; init; } = [];

    /// <summary>The player's tiles that get a frame.</summary>
    public IReadOnlyList<int> Own { get; init; } = [];

    /// <summary>The same of the opponent's.</summary>
    public IReadOnlyList<int> Other { get; init; } = [];
}
