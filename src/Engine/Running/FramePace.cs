using System.Diagnostics;

namespace Engine;

/// <summary>
/// Says which frames of a run in real time are drawn. Loading is a chain of short steps that each end in a frame, so with a picture after every one it would
/// mostly wait for the screen. While work is arriving, frames follow each other without a picture for a moment.
/// </summary>
/// <param name="stage">The stage whose frames are run.</param>
/// <param name="longestGap">How long the next picture may be put off.</param>
public sealed class FramePace(Stage stage, TimeSpan longestGap)
{
    /// <summary>What has arrived is handed on from frame to frame, through a dozen or so, before the next job begins.</summary>
    private const int FramesAfterArrival = 16;

    private static readonly TimeSpan pause = TimeSpan.FromMilliseconds(1);

    private readonly Arrivals arrivals = stage.Service<Arrivals>();
    private readonly InputQueue input = stage.Service<InputQueue>();
    private long gapBegan;

    /// <summary>Asked before each frame. It may wait a moment for work to arrive.</summary>
    public bool DrawsNext()
    {
        var isHandingOn = stage.Clock.FrameCount - arrivals.LastFrame < FramesAfterArrival;
        if (gapBegan == 0)
            gapBegan = Stopwatch.GetTimestamp();

        // A drag takes its speed from one frame to the next, which needs frames as long as the pointer's steps.
        if (input.IsPointerDown || !(isHandingOn || arrivals.OpenJobs > 0) || Stopwatch.GetElapsedTime(gapBegan) >= longestGap)
        {
            gapBegan = 0;
            return true;
        }

        if (!isHandingOn)
            Thread.Sleep(pause);
        return false;
    }
}
