namespace Engine;

/// <summary>Calls back after some time, once or again and again, until it is disposed of or its owner is gone.</summary>
public sealed class Timer : IDisposable
{
    private readonly Action action;
    private readonly Component? owner;
    private readonly double period;
    private readonly bool realTime;
    private readonly long madeIn;
    private double due;
    private bool isDisposed;

    private Timer(double seconds, Action action, bool repeats, Component? owner, bool realTime)
    {
        this.action = action;
        this.owner = owner;
        this.realTime = realTime;
        period = repeats ? seconds : -1;
        var stage = Stage.Current;
        madeIn = stage.Clock.FrameCount;
        due = Now(stage.Clock) + seconds;
        stage.Service<TimerRunner>().Add(this);
    }

    /// <summary>Whether it will still call back.</summary>
    public bool IsRunning => !isDisposed && owner is not { IsDestroyed: true };

    /// <param name="seconds">The time to wait; 0 means the next frame.</param>
    /// <param name="action">What is to be done.</param>
    /// <param name="owner">The timer ends silently with it; a free timer has none.</param>
    /// <param name="realTime">Whether it runs on while game time stands still.</param>
    public static Timer After(double seconds, Action action, Component? owner = null, bool realTime = false) => new(seconds, action, false, owner, realTime);

    /// <summary>
    /// Calls back every so many seconds, for the first time after that long, but at most once a frame: what a long standstill has missed is left out.
    /// See <see cref="After"/>.
    /// </summary>
    public static Timer Every(double seconds, Action action, Component? owner = null, bool realTime = false) => new(seconds, action, true, owner, realTime);

    public void Dispose() => isDisposed = true;

    /// <summary>How long ago it fell due; below 0 while it still waits.</summary>
    internal double Lateness(Clock clock) => clock.FrameCount == madeIn ? -1 : Now(clock) - due;

    internal void Fire(Clock clock)
    {
        if (!IsRunning)
            return;
        due += period;
        if (due < Now(clock))
            due = Now(clock) + period;
        isDisposed = period < 0;
        try
        {
            action();
        }
        catch (Exception error)
        {
            Log.Failure(owner is null ? "Timer" : $"Timer of {owner}", error);
        }
    }

    private double Now(Clock clock) => realTime ? clock.FrameStart : clock.Time;
}
