/*
 * Adds the id and progress of a practice to the shared battle data; only Completed counts as won.
 */
using Requests.Http;

/// <summary>A battle that teaches one rule.</summary>
public sealed class PracticeData(PracticeEntry entry) : SoloListData(entry)
{
    public int PracticeId { get; } = entry.PracticeId;

    public PracticeState Status { get; } = (PracticeState)entry.Status;

    public override bool IsWon => Status == PracticeState.Completed;
}
