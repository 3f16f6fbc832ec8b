using System.Collections.Concurrent;

namespace Engine;

/// <summary>Takes calls from any thread and makes them on the stage's own, in their order, before the next frame updates anything.</summary>
public sealed class Arrivals
{
    private readonly ConcurrentQueue<Action> calls = new();
    private readonly Clock clock;
    private int openJobs;
    private long lastFrame;

    public Arrivals(Stage stage)
    {
        clock = stage.Clock;
        stage.AddStep(FramePhase.Arrivals, Deliver);
    }

    internal int OpenJobs => Volatile.Read(ref openJobs);

    /// <summary>The last frame in which anything arrived, or some work ended that others look at for themselves.</summary>
    internal long LastFrame => Volatile.Read(ref lastFrame);

    public void Post(Action call) => calls.Enqueue(call);

    internal void Open() => Interlocked.Increment(ref openJobs);

    internal void Close()
    {
        Volatile.Write(ref lastFrame, clock.FrameCount);
        Interlocked.Decrement(ref openJobs);
    }

    private void Deliver()
    {
        // What a call posts in turn waits for the next frame.
        for (var left = calls.Count; left > 0 && calls.TryDequeue(out var call); left--)
        {
            Volatile.Write(ref lastFrame, clock.FrameCount);
            try
            {
                call();
            }
            catch (Exception error)
            {
                Log.Failure("Arrival", error);
            }
        }
    }
}
