/*
 * Tells which card was opened and whether it was batted.
 */
namespace Server.Battle.Rules;

internal readonly record struct OpenedCard(CardOfSide Card, Batting Batting);
