using System.Collections;

namespace Engine;

/// <summary>A resumable task that is running or has ended; see <see cref="Component.StartTask"/>.</summary>
public sealed class Routine
{
    private readonly Stage stage;
    private readonly Stack<IEnumerator> steps = new();
    private readonly bool belongsToStart;
    private object? waited;
    private long waitsSince;
    private RoutineMoment waitsFrom;
    private bool isStepping;

    internal Routine(Stage stage, Component owner, IEnumerator first, bool whileActive)
    {
        this.stage = stage;
        Owner = owner;
        IsBound = whileActive;
        belongsToStart = owner.IsStarting;
        steps.Push(first);
    }

    /// <summary>True when the task has ended in any way: finished, stopped, failed, or its owner is gone.</summary>
    public bool IsDone { get; private set; }

    internal Component Owner { get; }

    /// <summary>Whether it ends when its object is switched off.</summary>
    internal bool IsBound { get; }

    /// <summary>Ends the task without running the rest; a step that is running finishes first.</summary>
    public void Stop()
    {
        if (IsDone)
            return;
        IsDone = true;
        if (!isStepping)
            CloseSteps();
    }

    /// <summary>Goes on as far as nothing has to be waited for. Answers whether the task moved at all.</summary>
    internal bool Advance()
    {
        if (IsDone || isStepping)
            return false;
        if (Owner.IsDestroyed || (IsBound && !Owner.SceneObject.IsActive))
        {
            Stop();
            return true;
        }

        if (!IsReady())
            return false;
        Begin();
        return true;
    }

    /// <summary>Runs from where the task stands up to its next wait.</summary>
    internal void Begin()
    {
        isStepping = true;
        while (!IsDone && Step())
        {
        }

        isStepping = false;
        if (IsDone)
            CloseSteps();
    }

    /// <summary>Runs to the next yield; false when that must be waited for.</summary>
    private bool Step()
    {
        try
        {
            if (!steps.Peek().MoveNext())
            {
                LeaveStep();
                return true;
            }

            waited = steps.Peek().Current;
            waitsSince = stage.Clock.FrameCount;
            waitsFrom = stage.Routines.Moment;
            if (waited is Wait wait)
                wait.Begin(stage);
            if (waited is IEnumerator inner)
            {
                waited = null;
                steps.Push(inner);
                return true;
            }

            return waited is not null && waited != Wait.EndOfFrame && !IsDone && Wait.IsOver(waited, stage);
        }
        catch (Exception error)
        {
            Fail(error);
            return true;
        }
    }

    private bool IsReady()
    {
        if (waited is null)
            return waitsSince != stage.Clock.FrameCount && stage.Routines.Moment == RoutineMoment.Frame;
        if (waited == Wait.EndOfFrame && waitsFrom == RoutineMoment.EndOfFrame && waitsSince == stage.Clock.FrameCount)
            return false;
        try
        {
            return Wait.IsAskedIn(stage.Routines.Moment, waited) && Wait.IsOver(waited, stage);
        }
        catch (Exception error)
        {
            Fail(error);
            return !IsDone;
        }
    }

    private void Fail(Exception error)
    {
        Log.Failure($"Task of {Owner}", error);
        LeaveStep();
        if (belongsToStart)
            Owner.FailStart();
    }

    private void CloseSteps()
    {
        while (steps.Count > 0)
            LeaveStep();
    }

    private void LeaveStep()
    {
        var step = steps.Pop();
        IsDone |= steps.Count == 0;
        try
        {
            (step as IDisposable)?.Dispose();
        }
        catch (Exception error)
        {
            Log.Failure($"Task of {Owner}", error);
        }
    }
}
