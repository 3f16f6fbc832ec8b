namespace Server.Battle.Rules;

/// <summary>The five values of a unit card, or what a rank-up adds to them.</summary>
internal readonly record struct Values(int Hp, int At, int Df, int Agi, int Range);
