namespace Server.Battle.Rules;

/// <summary>A shield as it is printed.</summary>
internal sealed record Shield(int Id, Phrase Name, int Life, Skill? Skill);
