namespace Engine;

/// <summary>
/// Moves a value to its end over some time. It runs by itself from this frame on; as part of a <see cref="Sequence"/> it follows that.
/// When what it moves is gone, it ends without a callback. A task can wait for it.
/// </summary>
public abstract class Tween : IWait
{
    /// <summary>True until it has ended in any way.</summary>
    public bool IsPlaying { get; private set; } = true;

    /// <summary>A paused tween stands still and goes on from there.</summary>
    public bool IsPaused { get; set; }

    /// <summary>The share of its whole time, loops counted, that has passed; of the present pass where it loops for ever.</summary>
    public float Progress => throw new NotImplementedException();

    bool IWait.KeepWaiting => IsPlaying;

    /// <summary>Moves any value: a number, vector, rotation or colour.</summary>
    /// <param name="target">What holds the value. The tween ends with it, and <see cref="KillAll"/> finds the tween by it.</param>
    /// <param name="get">Reads the value from which the tween starts, at its start.</param>
    /// <param name="set">Takes each new value.</param>
    /// <param name="end">The value at the end.</param>
    /// <param name="seconds">0 sets the end with the next step, callbacks included.</param>
    public static Tween To<TTarget, T>(TTarget target, Func<TTarget, T> get, Action<TTarget, T> set, T end, float seconds)
        where TTarget : class
        where T : struct
        => throw new NotImplementedException();

    /// <summary>Ends all tweens of a target; for a scene object those of its place and of all its components.</summary>
    public static void KillAll(object target, bool complete = false) => throw new NotImplementedException();

    /// <summary>Sets the course; <see cref="Ease.QuadOut"/> without it.</summary>
    public Tween Eased(Ease ease) => throw new NotImplementedException();

    public Tween Delayed(float seconds) => throw new NotImplementedException();

    /// <summary>Runs so many times, each time from the start value; for ever without a number.</summary>
    public Tween Looped(int times = -1) => throw new NotImplementedException();

    /// <summary>Runs so many times, there and back in turn; for ever without a number.</summary>
    public Tween BackAndForth(int times = -1) => throw new NotImplementedException();

    /// <summary>Lets it run on while game time stands still.</summary>
    public Tween Unscaled() => throw new NotImplementedException();

    /// <summary>Rounds every value to whole units.</summary>
    public Tween Snapped() => throw new NotImplementedException();

    /// <summary>Ends it silently with an owner, beside its target.</summary>
    public Tween OwnedBy(EngineObject owner) => throw new NotImplementedException();

    public Tween OnStart(Action action) => throw new NotImplementedException();

    /// <summary>Is called after each new value.</summary>
    public Tween OnStep(Action action) => throw new NotImplementedException();

    /// <summary>Is called when the end is reached, also by <see cref="Complete"/>.</summary>
    public Tween OnEnd(Action action) => throw new NotImplementedException();

    /// <summary>Is called when it is killed before its end.</summary>
    public Tween OnKill(Action action) => throw new NotImplementedException();

    /// <summary>Jumps to the end; what is called there has run when this returns.</summary>
    public void Complete() => throw new NotImplementedException();

    /// <summary>Stops it where it is, or completes it first.</summary>
    public void Kill(bool complete = false) => IsPlaying = false;
}
