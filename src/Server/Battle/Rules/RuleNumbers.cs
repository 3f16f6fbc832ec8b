namespace Server.Battle.Rules;

/// <summary>The numbers of the rules. The rule pages name them too.</summary>
internal sealed record RuleNumbers
{
    public static RuleNumbers Standard { get; } = new();

    /// <summary>Goes up with every change to how the rules play, since stored battles would no longer play the same.</summary>
    public int Revision { get; } = 1;

    public int FirstSp { get; } = 6;

    public int SpPerTurn { get; } = 3;

    public int LastTurn { get; } = 30;

    public int HighestElementLevel { get; } = 9;

    public int HighestAgi { get; } = 5;

    public int HighestRange { get; } = 5;
}
