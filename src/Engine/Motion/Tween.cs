namespace Engine;

/// <summary>
/// Moves a value to its end over some time. It runs by itself from this frame on; as part of a <see cref="Sequence"/> it follows that.
/// When what it moves is gone, it ends without a callback. A task can wait for it.
/// </summary>
public abstract class Tween : IWait
{
    private readonly long madeIn;
    private double now;
    private double delay;
    private int loops = 1;
    private bool hasBegun;
    private bool isPart;
    private bool isKilled;
    private bool isCompleting;
    private bool isUnscaled;
    private EngineObject? owner;
    private Action? stepped;
    private Action? ended;
    private Action? killed;

    private protected Tween()
    {
        var stage = Stage.Current;
        madeIn = stage.Clock.FrameCount;
        stage.Service<TweenRunner>().Add(this);
    }

    /// <summary>True until it has ended in any way.</summary>
    public bool IsPlaying { get; private set; } = true;

    /// <summary>The share of its whole time, loops counted, that has passed; of the present pass where it loops for ever.</summary>
    public float Progress
    {
        get
        {
            if (Length <= 0)
                return 1;
            var passes = Math.Max(0, now - delay) / Length;
            return (float)(loops < 0 ? passes % 1 : Math.Min(1, passes / loops));
        }
    }

    bool IWait.KeepWaiting => IsPlaying;

    /// <summary>Whether it runs by itself; else it has ended or a sequence leads it.</summary>
    internal bool IsAlone => IsPlaying && !isPart;

    /// <summary>Seconds from the start of the delay to the last end.</summary>
    internal double Total => delay + Whole;

    /// <summary>Whether all that it moves is gone; null where there is nothing to move.</summary>
    internal abstract bool? IsTargetGone { get; }

    /// <summary>Seconds of one pass.</summary>
    private protected abstract double Length { get; }

    private protected bool TurnsBack { get; private set; }

    private protected Ease Ease { get; private set; } = Ease.QuadOut;

    private protected bool IsSnapped { get; private set; }

    private bool IsGone => owner is { IsDestroyed: true } || IsTargetGone == true;

    private double Whole => loops < 0 ? double.PositiveInfinity : Length * loops;

    /// <summary>Moves any value: a number, vector, rotation or colour.</summary>
    /// <param name="target">What holds the value. The tween ends with it, and <see cref="KillAll"/> finds the tween by it.</param>
    /// <param name="get">Reads the value from which the tween starts, at its start.</param>
    /// <param name="set">Takes each new value.</param>
    /// <param name="end">The value at the end.</param>
    /// <param name="seconds">0 sets the end with the next step, callbacks included.</param>
    public static Tween To<TTarget, T>(TTarget target, Func<TTarget, T> get, Action<TTarget, T> set, T end, float seconds)
        where TTarget : class
        where T : struct
        => new ValueTween<TTarget, T>(target, get, set, end, seconds, Mix<T>.Between);

    /// <summary>Ends all tweens of a target; for a scene object those of its place and of all its components.</summary>
    public static void KillAll(object target, bool complete = false) => Stage.Current.Service<TweenRunner>().KillAll(target, complete);

    /// <summary>Sets the course; <see cref="Ease.QuadOut"/> without it. The parts of a sequence keep their own.</summary>
    public Tween Eased(Ease ease)
    {
        Ease = ease;
        return this;
    }

    public Tween Delayed(float seconds)
    {
        delay = seconds;
        return this;
    }

    /// <summary>Runs so many times, each time from the start value; for ever without a number.</summary>
    public Tween Looped(int times = -1)
    {
        ArgumentOutOfRangeException.ThrowIfZero(times);
        loops = times;
        return this;
    }

    /// <summary>Runs so many times, there and back in turn; for ever without a number. A sequence calls nobody on its way back.</summary>
    public Tween BackAndForth(int times = -1)
    {
        TurnsBack = true;
        return Looped(times);
    }

    /// <summary>Lets it run on while game time stands still.</summary>
    public Tween Unscaled()
    {
        isUnscaled = true;
        return this;
    }

    /// <summary>Rounds every value to whole units.</summary>
    public Tween Snapped()
    {
        IsSnapped = true;
        return this;
    }

    /// <summary>Ends it silently with an owner, beside its target.</summary>
    public Tween OwnedBy(EngineObject newOwner)
    {
        owner = newOwner;
        return this;
    }

    /// <summary>Is called after each new value.</summary>
    public Tween OnStep(Action action)
    {
        stepped += action;
        return this;
    }

    /// <summary>Is called when the end is reached, also by <see cref="Complete"/>.</summary>
    public Tween OnEnd(Action action)
    {
        ended += action;
        return this;
    }

    /// <summary>Is called when it is killed before its end.</summary>
    public Tween OnKill(Action action)
    {
        killed += action;
        return this;
    }

    /// <summary>Jumps to the end; what is called there has run when this returns. A tween that loops for ever ends its present pass.</summary>
    public void Complete()
    {
        if (!IsPlaying || isCompleting)
            return;
        isCompleting = true;
        if (loops < 0)
            loops = Length > 0 ? (int)(Math.Max(0, now - delay) / Length) + 1 : 1;
        Seek(Total);
        isCompleting = false;
    }

    /// <summary>Stops it where it is, or completes it first.</summary>
    public void Kill(bool complete = false)
    {
        if (complete)
            Complete();
        if (!GoesOn())
            return;
        IsPlaying = false;
        isKilled = true;
        KillParts();
        Call(killed);
    }

    /// <summary>Takes the tween into a sequence.</summary>
    internal void BecomePart() => isPart = true;

    internal void Advance(Clock clock)
    {
        if (!IsAlone)
            return;
        if (clock.FrameCount != madeIn)
            now += isUnscaled ? clock.UnscaledDelta : clock.Delta;
        Seek(now);
    }

    /// <summary>Goes on to a time, counted from the start of the delay, and calls whoever waits for what lies on the way.</summary>
    internal void Seek(double time)
    {
        if (!GoesOn())
            return;
        now = time;
        if (time < delay - Clock.Tolerance)
            return;
        if (!hasBegun)
        {
            hasBegun = true;
            TakeStart();
        }

        var isOver = time >= Total - Clock.Tolerance;
        Run(isOver ? Whole : Math.Max(0, time - delay));
        if (GoesOn())
            Call(stepped);
        if (!isOver || !GoesOn())
            return;
        IsPlaying = false;
        Call(ended);
    }

    /// <summary>Shows the value of a time without calling anybody.</summary>
    internal void Show(double time)
    {
        if (hasBegun && !isKilled && !IsGone)
            Place(Math.Clamp(time - delay, 0, Whole));
    }

    /// <summary>Makes it ready to run once more from its first start value.</summary>
    internal virtual void Rewind()
    {
        Show(0);
        IsPlaying = !isKilled;
    }

    /// <summary>Ends it where it is, without a callback.</summary>
    internal virtual void End()
    {
        IsPlaying = false;
        isKilled = true;
    }

    /// <summary>Whether it moves nothing but this target; null where there is nothing to move.</summary>
    internal abstract bool? IsOf(object target);

    internal virtual void KillOf(object target, bool complete)
    {
        if (IsOf(target) == true)
            Kill(complete);
    }

    /// <summary>Remembers where the movement starts. That stays when a loop starts it again.</summary>
    private protected abstract void TakeStart();

    /// <summary>Moves on to a time since the start.</summary>
    private protected virtual void Run(double time) => Place(time);

    /// <summary>Sets the values of a time since the start.</summary>
    private protected abstract void Place(double time);

    private protected virtual void KillParts()
    {
    }

    /// <summary>Splits a time since the start into the number of full passes and the time in the present one; the very end belongs to the last pass.</summary>
    private protected (int Pass, double Time) Split(double time)
    {
        if (Length <= Clock.Tolerance || double.IsInfinity(Length))
            return (0, time);
        var pass = (int)(time / Length + Clock.Tolerance);
        if (loops >= 0)
            pass = Math.Min(pass, loops - 1);
        return (pass, Math.Clamp(time - pass * Length, 0, Length));
    }

    private static void Call(Action? action)
    {
        try
        {
            action?.Invoke();
        }
        catch (Exception error)
        {
            Log.Failure("Tween", error);
        }
    }

    /// <summary>Whether it still plays; what it moves may have gone at any time, also in a callback.</summary>
    private bool GoesOn()
    {
        if (IsPlaying && IsGone)
            End();
        return IsPlaying;
    }
}
