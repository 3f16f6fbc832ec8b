using System.Diagnostics;
using Desktop.Driving;
using Engine;
using Server;

namespace Desktop.Pacing;

/// <summary>Moves the stepped time of a game that has it to itself: in frames of equal length, each when all that is on its way has arrived.</summary>
internal sealed class OwnPace(Stage stage, SteppedTime time, Driver? driver, Func<Task<GameServer>?> server, Func<bool> hasQuit)
{
    /// <summary>In a hurry a window still shows one frame in so many.</summary>
    private const int HurriedSpeed = 200;

    private long lastFrame = Stopwatch.GetTimestamp();

    /// <summary>One frame in so many is drawn.</summary>
    public required int Speed { get; init; }

    /// <summary>For somebody who watches: the time moves as the real one does, and waits for nothing.</summary>
    public required FramePace? RealPace { get; init; }

    public void Next()
    {
        var isInAHurry = driver is { IsInAHurry: true };
        var passed = Stopwatch.GetElapsedTime(lastFrame);
        lastFrame = Stopwatch.GetTimestamp();
        if (RealPace is not null && !isInAHurry)
        {
            time.Advance(passed + TakeSkipped());
            stage.Frame(RealPace.DrawsNext() || driver is { IsPosing: true });
            return;
        }

        if (driver?.AwaitStep() == false)
            return;
        AwaitWork();
        time.Advance(WorkWatch.Step + TakeSkipped());

        // The server's timers may have sent something.
        AwaitWork();
        var began = ThreadClock.Now;
        stage.Frame(driver is { IsPosing: true } || (stage.Clock.FrameCount + 1) % (isInAHurry ? HurriedSpeed : Speed) == 0);
        driver?.Meter.CountFrame(ThreadClock.Now - began);
    }

    private TimeSpan TakeSkipped() => driver?.TakeTimeToSkip() ?? TimeSpan.Zero;

    private void AwaitWork()
    {
        var spin = default(SpinWait);
        while (!hasQuit() && (server() is { IsCompleted: false } || WorkWatch.IsUnderWay(Work.Own, server() is { IsCompletedSuccessfully: true } started ? started.Result : null)))
            spin.SpinOnce();
    }
}
