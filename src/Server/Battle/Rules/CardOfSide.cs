namespace Server.Battle.Rules;

/// <param name="Index">The card's place in that side's deck.</param>
internal readonly record struct CardOfSide(int Side, int Index);
