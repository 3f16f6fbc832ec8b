namespace Server.State;

/// <summary>
/// Work that falls due while the server runs, on the one clock. Timers do not outlive the process: what must happen even then is stored
/// with its date and carried out at the next look.
/// </summary>
internal sealed class Timers(Database database, TimeProvider time, Action<string> log) : IDisposable
{
    private readonly HashSet<Alarm> pending = [];

    /// <summary>Does a piece of work of its own after a while. Both setting and disposing the timer count from the commit.</summary>
    public IDisposable After(TimeSpan delay, Action work)
    {
        var alarm = new Alarm(this, work);
        database.AfterCommit(() =>
        {
            pending.Add(alarm);
            alarm.Timer = time.CreateTimer(_ => Ring(alarm), null, delay < TimeSpan.Zero ? TimeSpan.Zero : delay, Timeout.InfiniteTimeSpan);
        });
        return alarm;
    }

    public void Dispose() => database.Exclusively(() => pending.ToList().ForEach(alarm => Stop(alarm)));

    private void Ring(Alarm alarm) => database.Exclusively(() =>
    {
        try
        {
            if (Stop(alarm))
                database.Run(alarm.Work);
        }
        catch (Exception error)
        {
            log($"A timer failed: {error}");
        }
    });

    private void Cancel(Alarm alarm) => database.AfterCommit(() => Stop(alarm));

    private bool Stop(Alarm alarm)
    {
        alarm.Timer?.Dispose();
        return pending.Remove(alarm);
    }

    private sealed class Alarm(Timers timers, Action work) : IDisposable
    {
        public Action Work => work;

        public ITimer? Timer { get; set; }

        public void Dispose() => timers.Cancel(this);
    }
}
