namespace Engine;

/// <summary>A source of time that moves only when told to: for tests, and for headless runs that go as fast as the machine can.</summary>
public sealed class SteppedTime : TimeProvider
{
    private readonly Lock gate = new();
    private readonly List<SteppedTimer> timers = [];
    private readonly DateTimeOffset start;
    private long now;

    /// <param name="start">The date at which it begins; today's where none is given.</param>
    public SteppedTime(DateTimeOffset? start = null)
    {
        this.start = start ?? DateTimeOffset.UtcNow;
    }

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => Interlocked.Read(ref now);

    public override DateTimeOffset GetUtcNow() => start.AddTicks(GetTimestamp());

    /// <summary>Moves the time on; timers that fall due on the way run on the calling thread, in the order of their times.</summary>
    public void Advance(TimeSpan step)
    {
        var end = GetTimestamp() + step.Ticks;
        while (TakeDue(end) is { } due)
            due.Run();
        Interlocked.Exchange(ref now, end);
    }

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new SteppedTimer(this, callback, state);
        timer.Change(dueTime, period);
        return timer;
    }

    private SteppedTimer? TakeDue(long end)
    {
        lock (gate)
        {
            SteppedTimer? due = null;
            foreach (var timer in timers)
            {
                if (timer.Due <= end && (due is null || timer.Due < due.Due))
                    due = timer;
            }

            if (due is null)
                return null;
            Interlocked.Exchange(ref now, Math.Max(now, due.Due));
            if (due.Period > 0)
                due.Due += due.Period;
            else
                timers.Remove(due);
            return due;
        }
    }

    private sealed class SteppedTimer(SteppedTime time, TimerCallback callback, object? state) : ITimer
    {
        public long Due { get; set; }

        public long Period { get; private set; }

        public void Run() => callback(state);

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            lock (time.gate)
            {
                time.timers.Remove(this);
                if (dueTime == Timeout.InfiniteTimeSpan)
                    return true;
                Due = time.now + dueTime.Ticks;
                Period = period == Timeout.InfiniteTimeSpan ? 0 : period.Ticks;
                time.timers.Add(this);
                return true;
            }
        }

        public void Dispose()
        {
            lock (time.gate)
                time.timers.Remove(this);
        }

        public ValueTask DisposeAsync()
        {
            Dispose();
            return ValueTask.CompletedTask;
        }
    }
}
