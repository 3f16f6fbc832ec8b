using Server.Battle.Wire;

namespace Server.Battle;

/// <summary>One step as the games are told it.</summary>
/// <param name="Code">The action code of the contract.</param>
/// <param name="NextStep">What the games are to play now.</param>
/// <param name="Body">The keys that this code has beside those of all battle messages.</param>
internal sealed record BattleMessage(int Code, string NextStep, object? Body = null)
{
    public string NextPhase { get; init; } = "BattlePhase";

    public int Turn { get; init; } = 1;

    /// <summary>The battle id of the player whose step it is; none where it is each player's own.</summary>
    public int? Actor { get; init; }

    /// <summary>The code with which each game answers; none where there is nothing to answer.</summary>
    public int? Answer { get; init; }

    public IReadOnlyList<LogLine> Log { get; init; } = [];
}
