using Server.State;

namespace Server.Home;

/// <summary>How far a player is in their missions.</summary>
internal sealed class MissionLog : IDocument
{
    public static string Name => "missions";

    /// <summary>The day whose missions the player has. A clock that goes back by up to a day sets none of them again.</summary>
    public DateTime Day { get; set; }

    /// <summary>By mission id.</summary>
    public Dictionary<int, Tally> Tallies { get; init; } = [];

    /// <summary>Completed and not yet rewarded. They stay here beyond their end.</summary>
    public List<Assignment> Completed { get; init; } = [];

    public int ProgressOf(Assignment assignment)
    {
        var tally = Tallies.GetValueOrDefault(assignment.MissionId);
        return Math.Max(CountOf(tally), CountOf(tally?.Former));

        // What was counted for a later day comes from a clock that was ahead. Unless it was completed there, it goes on here.
        int CountOf(Tally? tally) =>
            tally is not null && (tally.Since == assignment.Start || (tally.Since > assignment.Start && tally.Count < assignment.Mission.Goal)) ? tally.Count : 0;
    }

    public bool HasReached(Assignment assignment) => ProgressOf(assignment) >= assignment.Mission.Goal;

    public void SetProgress(Assignment assignment, int count)
    {
        var former = Tallies.GetValueOrDefault(assignment.MissionId);
        if (former?.Since == assignment.Start)
            former = former.Former;
        Tallies[assignment.MissionId] = new(assignment.Start, count, former is null ? null : former with { Former = null });
    }

    /// <param name="Since">The start of the assignment that was counted for.</param>
    /// <param name="Former">What was counted before for another start, which is there again once a wrong clock has been put right.</param>
    public sealed record Tally(DateTime Since, int Count, Tally? Former = null);
}
