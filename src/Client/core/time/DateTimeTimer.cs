using Engine;

/// <summary>A stopwatch that tells when an interval has passed. Once stopped, it is reset before it starts anew.</summary>
public sealed class DateTimeTimer(TimeSpan interval)
{
    private DateTimeOffset? startTime;
    private DateTimeOffset? stopTime;

    public TimeSpan Interval { get; set; } = interval;

    public bool IsStarted => startTime is not null && stopTime is null;

    public TimeSpan ElapsedTime => (stopTime ?? Now) - startTime ?? TimeSpan.Zero;

    public bool IsIntervalPassed => ElapsedTime >= Interval;

    private static DateTimeOffset Now => Stage.Current.Clock.Provider.GetUtcNow();

    public void Start()
    {
        if (!IsStarted)
            startTime = Now;
    }

    public void Stop()
    {
        if (IsStarted)
            stopTime = Now;
    }

    public void Reset()
    {
        startTime = null;
        stopTime = null;
    }
}
