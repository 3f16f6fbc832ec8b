using System.Diagnostics;
using System.Globalization;
using Desktop.Pacing;
using Engine;

namespace Desktop.Driving;

/// <summary>What the step "measure" reports: the stretch of play since its last use, and what the game holds now.</summary>
internal sealed class Meter
{
    private long began = Stopwatch.GetTimestamp();
    private double beganInGame;
    private TimeSpan slowestFrame;
    private TimeSpan leftOut;

    /// <summary>The frame in which the meter was read has paid for a collection and a walk through all objects.</summary>
    private bool skipsFrame;

    /// <summary>Does what only a journey does in a frame, whose time it is not.</summary>
    public void LeaveOut(Action check)
    {
        var start = ThreadClock.Now;
        check();
        leftOut += ThreadClock.Now - start;
    }

    public void CountFrame(TimeSpan work)
    {
        work -= leftOut;
        leftOut = TimeSpan.Zero;
        if (!skipsFrame && work > slowestFrame)
            slowestFrame = work;
        skipsFrame = false;
    }

    /// <summary>Pairs of a name and a number; the next stretch begins.</summary>
    public string Read()
    {
        var stage = Stage.Current;
        var seconds = Stopwatch.GetElapsedTime(began).TotalSeconds;
        var objects = stage.Scenes.AllRoots().Sum(Count);
        var figures = string.Create(
            CultureInfo.InvariantCulture,
            $"played {stage.Clock.Time - beganInGame:0.000} real {seconds:0.000} slowest {slowestFrame.TotalMilliseconds:0.0} objects {objects} bytes {GC.GetTotalMemory(true)}");
        (began, beganInGame, slowestFrame, skipsFrame) = (Stopwatch.GetTimestamp(), stage.Clock.Time, TimeSpan.Zero, true);
        return figures;
    }

    private static int Count(SceneObject top) => 1 + top.Children.Sum(Count);
}
