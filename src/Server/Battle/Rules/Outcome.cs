namespace Server.Battle.Rules;

/// <param name="Winner">The side; none in a draw.</param>
internal sealed record Outcome(int? Winner, EndReason Reason);
