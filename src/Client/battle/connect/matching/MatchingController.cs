/*
 * Tracks one opponent search as a start time plus its last outcome, and raises an event at each
 * step. The owner is expected to call Prepare, then Start, then either Succeed or Abort. A set
 * start time means that the search runs; both endings clear it before they raise their event, so
 * listeners already see IsRunning as false.
 */
using Brannock.Utility;
using Requests;

namespace Game.Battle.Connect.Internal;

/// <summary>The state of one search for an opponent, and who listens to it.</summary>
internal sealed class MatchingController(MatchingType type, TimeSpan timeout) : IMatchingRequest
{
    private DateTimeOffset? startTime;

    public event Action<IMatchingRequest>? OnMatchingStarting;

    public event Action<IMatchingRequest>? OnMatchingStarted;

    public event Action<IMatchingRequest, MatchingAbortReason>? OnMatchingAborted;

    public event Action<IMatchingRequest>? OnMatchingSuccess;

    public MatchingType Type => type;

    public TimeSpan Timeout => timeout;

    /// <summary>
    /// Zero when no search runs, since a null start makes the whole sum null and the pattern fails.
    /// With a 60 second timeout, 20 seconds in gives 40 seconds; after 61 seconds the negative rest
    /// also becomes zero.
    /// </summary>
    public TimeSpan RemaningTime => startTime + timeout - GameTimeUtils.DeviceTime is { Ticks: > 0 } left ? left : TimeSpan.Zero;

    public bool IsRunning => startTime is not null;

    public bool IsError { get; private set; }

    public int SelectedDeckId { get; private set; }

    public (string Name, int PlateId)? Opponent { get; private set; }

    public void Prepare(int deckId)
    {
        SelectedDeckId = deckId;
        OnMatchingStarting?.Invoke(this);
    }

    public void Start()
    {
        startTime = GameTimeUtils.DeviceTime;
        OnMatchingStarted?.Invoke(this);
    }

    public void Succeed((string Name, int PlateId)? opponent)
    {
        Opponent = opponent;
        startTime = null;
        OnMatchingSuccess?.Invoke(this);
    }

    public void Abort(MatchingAbortReason reason)
    {
        startTime = null;
        IsError = reason == MatchingAbortReason.Error;
        OnMatchingAborted?.Invoke(this, reason);
    }
}
