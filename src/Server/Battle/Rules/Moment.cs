/*
 * Pairs a step with the state just after it.
 */
namespace Server.Battle.Rules;

internal sealed record Moment(Step Step, BattleState After);
