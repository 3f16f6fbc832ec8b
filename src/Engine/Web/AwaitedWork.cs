namespace Engine;

/// <summary>
/// Counts as work under way while an answer is awaited that should come soon. What takes longer is held back on purpose:
/// a fast run would else wait for a host that waits for time to pass. May be used from any thread.
/// </summary>
internal sealed class AwaitedWork : IDisposable
{
    private readonly Lock gate = new();
    private readonly Arrivals arrivals = Stage.Current.Service<Arrivals>();
    private readonly TimeSpan patience;
    private readonly System.Threading.Timer timer;
    private bool isCounted;
    private bool isOver;

    /// <summary>Made on the main thread.</summary>
    /// <param name="patience">Real time.</param>
    public AwaitedWork(TimeSpan patience)
    {
        this.patience = patience;
        timer = new System.Threading.Timer(_ => End());
    }

    public void Begin()
    {
        lock (gate)
        {
            if (isOver)
                return;
            timer.Change(patience, Timeout.InfiniteTimeSpan);
            if (isCounted)
                return;
            isCounted = true;
            arrivals.Open();
        }
    }

    public void End()
    {
        lock (gate)
        {
            if (!isCounted)
                return;
            isCounted = false;
            arrivals.Close();
        }
    }

    public void Dispose()
    {
        lock (gate)
        {
            End();
            isOver = true;
            timer.Dispose();
        }
    }
}
