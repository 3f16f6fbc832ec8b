/*
 * Runs two lists in the motion phase of each frame: stream items, which stay until they answer
 * false or throw, and timers, which stay while they are running. Both lists may grow during the
 * calls, so what is added meanwhile waits for a later frame.
 */
using R3;

namespace Engine;

/// <summary>Calls what waits for a frame or a time, the longest due first.</summary>
internal sealed class TimerRunner
{
    private readonly Stage stage;
    private readonly List<Timer> timers = [];
    private readonly List<(double Lateness, int Order, Timer Timer)> due = [];
    private readonly List<IFrameRunnerWorkItem?> eachFrame = [];

    public TimerRunner(Stage stage)
    {
        this.stage = stage;
        stage.AddStep(FramePhase.Motion, RunEachFrame);
        stage.AddStep(FramePhase.Motion, RunTimers);
    }

    public void Add(Timer timer) => timers.Add(timer);

    public void Add(IFrameRunnerWorkItem item) => eachFrame.Add(item);

    private void RunEachFrame()
    {
        // The count is taken beforehand, and finished items become null instead of being removed,
        // so that the indexes hold during the loop.
        var count = eachFrame.Count;
        for (var i = 0; i < count; i++)
        {
            try
            {
                if (!eachFrame[i]!.MoveNext(stage.Clock.FrameCount))
                    eachFrame[i] = null;
            }
            catch (Exception error)
            {
                Log.Failure("Stream", error);
                eachFrame[i] = null;
            }
        }

        eachFrame.RemoveAll(static item => item is null);
    }

    private void RunTimers()
    {
        // Due timers are gathered before any is fired, because an action may add timers to the
        // list.
        for (var i = 0; i < timers.Count; i++)
        {
            var lateness = timers[i].Lateness(stage.Clock);
            if (lateness >= -Clock.Tolerance)
                due.Add((lateness, i, timers[i]));
        }

        // List.Sort does not keep equals in order, so the index decides between timers equally
        // late.
        due.Sort(static (a, b) => a.Lateness != b.Lateness ? b.Lateness.CompareTo(a.Lateness) : a.Order.CompareTo(b.Order));
        foreach (var (_, _, timer) in due)
            timer.Fire(stage.Clock);
        due.Clear();
        timers.RemoveAll(static timer => !timer.IsRunning);
    }
}
