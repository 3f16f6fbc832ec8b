using System.Text.Json.Nodes;

namespace Server.Battle;

/// <param name="Step">The last one that was sent.</param>
/// <param name="IsPlayable">It was fought with today's rules and tables; no other is resumed or replayed.</param>
/// <param name="Results">What the result message has said.</param>
internal sealed record StoredBattle(Match Match, int Step, bool IsPlayable, JsonNode? Results, DateTime StartedAt, DateTime? EndedAt)
{
    public bool IsRunning => IsPlayable && EndedAt is null;
}
