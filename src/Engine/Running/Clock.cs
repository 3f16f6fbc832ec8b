namespace Engine;

/// <summary>The clocks of the present frame, in seconds. Only <see cref="RealTime"/> moves while a frame runs.</summary>
public sealed class Clock(TimeProvider provider)
{
    /// <summary>Sums of frame times miss the round number by a little; no frame more is spent on that.</summary>
    internal const double Tolerance = 1e-6;

    /// <summary>A slow frame counts as this long at the most, so that nothing is skipped.</summary>
    private const double LongestStep = 0.1;

    private readonly long start = provider.GetTimestamp();

    /// <summary>The one source of time, which everything shares that must agree on it.</summary>
    public TimeProvider Provider { get; } = provider;

    /// <summary>How fast game time runs; 1 is as fast as real time.</summary>
    public double Scale { get; set; } = 1;

    /// <summary>Game time at this frame.</summary>
    public double Time { get; private set; }

    /// <summary>Game time since the last frame.</summary>
    public double Delta { get; private set; }

    public double UnscaledTime { get; private set; }

    public double UnscaledDelta { get; private set; }

    /// <summary>Real time since the stage was made.</summary>
    public double RealTime => Provider.GetElapsedTime(start).TotalSeconds;

    /// <summary>Real time when this frame began.</summary>
    public double FrameStart { get; private set; }

    public long FrameCount { get; private set; }

    internal void Stamp()
    {
        var now = RealTime;
        UnscaledDelta = Math.Min(now - FrameStart, LongestStep);
        FrameStart = now;
        UnscaledTime += UnscaledDelta;
        Delta = UnscaledDelta * Scale;
        Time += Delta;
        FrameCount++;
    }
}
