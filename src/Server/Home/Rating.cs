using Server.State;

namespace Server.Home;

/// <summary>Whether a player has been asked to rate the game, and what came of it.</summary>
internal sealed class Rating : IDocument
{
    private const int ReturnsBeforeAsking = 3;
    private const int MostPrompts = 3;

    /// <summary>The numbers are those of the contract.</summary>
    public enum Status
    {
        WaitingForCondition = 0,
        Show = 1,
        WaitingForInterval = 2,
        Done = 3,
    }

    public static string Name => "rating";

    public int Prompts { get; set; }

    public bool IsGiven { get; set; }

    public Status StatusAfter(Visits visits) =>
        IsGiven || Prompts >= MostPrompts ? Status.Done
        : Prompts > 0 ? Status.WaitingForInterval
        : visits.Days >= ReturnsBeforeAsking ? Status.Show
        : Status.WaitingForCondition;
}
