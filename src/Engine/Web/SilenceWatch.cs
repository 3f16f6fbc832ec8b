namespace Engine;

/// <summary>
/// Ends a transfer whose host has gone silent. Until then the transfer counts as work under way, but not while its host holds it back:
/// a fast run would else wait for a host that waits for time to pass.
/// </summary>
internal sealed class SilenceWatch : IDisposable
{
    /// <summary>Real time; whatever runs on the same machine answers sooner.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    private readonly Lock gate = new();
    private readonly Arrivals arrivals = Stage.Current.Service<Arrivals>();
    private readonly CancellationTokenSource end;
    private readonly System.Threading.Timer patience;
    private bool isCounted;
    private bool isOver;

    /// <summary>Begins on the main thread; all else may happen on any.</summary>
    public SilenceWatch(TimeSpan limit)
    {
        Limit = limit;
        end = new CancellationTokenSource(limit, Stage.Current.Clock.Provider);
        patience = new System.Threading.Timer(_ => Count(false), null, Patience, Timeout.InfiniteTimeSpan);
        Count(true);
    }

    public TimeSpan Limit { get; }

    /// <summary>Cancelled when the host has been silent for too long, or by <see cref="Cancel"/>.</summary>
    public CancellationToken Token => end.Token;

    /// <summary>Something has gone out or come in.</summary>
    public void Heard()
    {
        lock (gate)
        {
            if (isOver)
                return;
            end.CancelAfter(Limit);
            patience.Change(Patience, Timeout.InfiniteTimeSpan);
        }

        Count(true);
    }

    public void Cancel()
    {
        lock (gate)
        {
            if (!isOver)
                end.CancelAsync();
        }
    }

    public void Dispose()
    {
        Count(false);
        lock (gate)
        {
            isOver = true;
            patience.Dispose();
            end.Dispose();
        }
    }

    private void Count(bool count)
    {
        lock (gate)
        {
            if (isOver || isCounted == count)
                return;
            isCounted = count;
            if (count)
                arrivals.Open();
            else
                arrivals.Close();
        }
    }
}
