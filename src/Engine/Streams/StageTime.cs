/*
 * Puts R3 on the stage's clock: after Install, streams that name no time or frames of their own
 * read both from Stage.Current, and their unhandled errors go to the log. Delays become engine
 * Timers through StreamTimer, which keeps one Timer at a time and replaces it when the schedule
 * changes.
 */
using R3;

namespace Engine;

/// <summary>Lets streams count in frames of the stage and in game time.</summary>
internal sealed class StageTime : TimeProvider
{
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    /// <summary>Makes this the time of all streams that name no other.</summary>
    public static void Install()
    {
        ObservableSystem.DefaultTimeProvider = new StageTime();
        ObservableSystem.DefaultFrameProvider = new StageFrames();
        ObservableSystem.RegisterUnhandledExceptionHandler(static error => Log.Failure("Stream", error));
    }

    /// <summary>
    /// Gives ticks in the unit that TimestampFrequency states, so 1.5 seconds become 15,000,000;
    /// the two must change together.
    /// </summary>
    public override long GetTimestamp() => (long)(Stage.Current.Clock.Time * TimeSpan.TicksPerSecond);

    public override DateTimeOffset GetUtcNow() => Stage.Current.Clock.Provider.GetUtcNow();

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new StreamTimer(callback, state);
        timer.Change(dueTime, period);
        return timer;
    }

    private sealed class StageFrames : FrameProvider
    {
        public override long GetFrameCount() => Stage.Current.Clock.FrameCount;

        public override void Register(IFrameRunnerWorkItem callback) => Stage.Current.Service<TimerRunner>().Add(callback);
    }

    private sealed class StreamTimer(TimerCallback callback, object? state) : ITimer
    {
        private Timer? timer;

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            timer?.Dispose();
            // A negative due time, such as Timeout.InfiniteTimeSpan, leaves no timer running.
            timer = dueTime < TimeSpan.Zero ? null : Timer.After(dueTime.TotalSeconds, () => Fire(period));
            return true;
        }

        public void Dispose() => timer?.Dispose();

        public ValueTask DisposeAsync()
        {
            Dispose();
            return default;
        }

        private void Fire(TimeSpan period)
        {
            // The repeating timer is stored before the callback runs, so a Change or Dispose made
            // inside the callback acts on it. A period of zero or less fires once.
            if (period > TimeSpan.Zero)
                timer = Timer.Every(period.TotalSeconds, () => callback(state));
            callback(state);
        }
    }
}
