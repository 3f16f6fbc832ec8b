namespace Server.Battle.Rules;

/// <param name="Card">The fallen unit's card.</param>
/// <param name="Copy">The card in the hand that is given up for it.</param>
internal readonly record struct Revival(int Card, int Copy);
