namespace Engine;

/// <summary>Ends a transfer whose host has gone silent; until then the transfer counts as work under way.</summary>
internal sealed class SilenceWatch : IDisposable
{
    /// <summary>How long the host may say nothing, from connecting to the last byte.</summary>
    public static readonly TimeSpan Limit = TimeSpan.FromSeconds(30);

    private readonly Lock gate = new();
    private readonly AwaitedWork work = new(Background.Patience);
    private readonly CancellationTokenSource end;
    private bool isOver;

    /// <summary>Begins on the main thread; all else may happen on any.</summary>
    public SilenceWatch()
    {
        end = new CancellationTokenSource(Limit, Stage.Current.Clock.Provider);
        work.Begin();
    }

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
            work.Begin();
        }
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
        lock (gate)
        {
            isOver = true;
            end.Dispose();
            work.Dispose();
        }
    }
}
