using Server.State;

namespace Server.Home;

/// <summary>How far a player is in their missions.</summary>
internal sealed class MissionLog : IDocument
{
    public static string Name => "missions";

    /// <summary>The day whose missions the player has. A clock that goes back by some hours sets none of them again.</summary>
    public DateTime Day { get; set; }

    /// <summary>By mission id.</summary>
    public Dictionary<int, Tally> Tallies { get; init; } = [];

    /// <summary>Completed and not yet rewarded. They stay here beyond their end.</summary>
    public List<Assignment> Completed { get; init; } = [];

    public int ProgressOf(Assignment assignment) =>
        Tallies.GetValueOrDefault(assignment.MissionId) is { } tally && tally.Since == assignment.Start ? tally.Count : 0;

    public bool HasReached(Assignment assignment) => ProgressOf(assignment) >= assignment.Mission.Goal;

    public void SetProgress(Assignment assignment, int count) => Tallies[assignment.MissionId] = new(assignment.Start, count);

    /// <param name="Since">The start of the assignment that was counted for.</param>
    public sealed record Tally(DateTime Since, int Count);
}
