namespace Engine;

/// <summary>One layer of an animator at work: it is in a state and follows the ways that open.</summary>
internal sealed class AnimatorLayer
{
    /// <summary>So many states may follow each other within one frame; more would be a circle of states without length.</summary>
    private const int MostChanges = 8;

    private readonly Animator animator;
    private readonly AnimationLayer source;
    private readonly Dictionary<string, BoundState> known = [];
    private BoundState state;
    private double time;
    private double calledUpTo;
    private double? shown;
    private int entries;

    public AnimatorLayer(Animator animator, AnimationLayer source)
    {
        this.animator = animator;
        this.source = source;
        state = Bind(source.First);
    }

    public AnimatorState Current => new(state.State.Name, state.Length > 0 ? (float)(time / state.Length) : float.PositiveInfinity, state.State.Tags);

    private bool IsHeld => !state.State.Loop && time >= state.Length;

    public void Start() => Enter(source.First);

    /// <summary>Goes to a state at once.</summary>
    public void Enter(string name)
    {
        state = Bind(name);
        state.Begin();
        entries++;
        SetTime(0);
    }

    /// <summary>Moves the present state to a time counted in passes.</summary>
    public void SetTime(double passes)
    {
        time = passes * state.Length;
        calledUpTo = passes > 0 ? time : -1;
        shown = null;
        Show();
    }

    /// <summary>Follows a way that has opened; else goes on in the present state and, where that ends on the way, in the next ones.</summary>
    public void Advance(double seconds)
    {
        if (TryLeave())
            return;
        for (var i = 0; i < MostChanges; i++)
        {
            var before = time;
            time = Math.Round(time + seconds, 9);
            var entry = entries;
            MakeCalls(entry);
            if (entry != entries)
                return;
            var length = state.Length;
            var hasEnded = length <= 0 || Math.Floor(time / length) > Math.Floor(before / length);
            seconds = length > 0 ? time % length : time;
            if (!hasEnded)
                break;

            // The next state may leave alone what this one has moved.
            Show(length);
            if (!TryLeave(true))
                break;
        }

        Show();
    }

    /// <summary>Takes the first way that is open, if any is.</summary>
    public bool TryLeave() => TryLeave(IsHeld);

    private BoundState Bind(string name)
    {
        if (!known.TryGetValue(name, out var bound))
            known[name] = bound = new BoundState(source.Find(name) ?? throw new ArgumentException($"There is no state \"{name}\"."), animator.SceneObject, Complain);
        return bound;
    }

    private bool TryLeave(bool hasEnded) => TryLeave(state.State.Transitions, hasEnded) || TryLeave(source.Transitions, hasEnded);

    private bool TryLeave(List<AnimationTransition> ways, bool hasEnded)
    {
        foreach (var way in ways)
        {
            if ((way.AtEnd && !hasEnded) || !animator.Allows(way))
                continue;

            // A flag that stays on must not start its own state anew in every frame.
            if (!animator.UseTriggers(way) && way.To == state.State.Name)
                continue;
            Enter(way.To);
            return true;
        }

        return false;
    }

    private void MakeCalls(int entry)
    {
        var from = calledUpTo;
        calledUpTo = time;
        var length = state.State.Loop ? state.Length : 0;
        foreach (var (start, call) in state.Calls)
        {
            var next = length > 0 && from > start ? start + Math.Floor((from - start) / length + 1) * length : start;
            for (; next > from && next <= time; next += length)
            {
                Make(call);
                if (entry != entries)
                    return;
                if (length <= 0)
                    break;
            }
        }
    }

    private static void Make(BoundCall call)
    {
        try
        {
            call.Invoke(null);
        }
        catch (Exception error)
        {
            Log.Failure($"Animation of {call.Target}", error);
        }
    }

    /// <summary>The build of the content has found what is wrong on a template; only code can still have taken away what a state moves.</summary>
    private void Complain(string mistake) => Log.Warning($"The animation of {animator.SceneObject} no longer fits: {mistake}.");

    private void Show() => Show(state.State.Loop && state.Length > 0 ? time % state.Length : Math.Min(time, state.Length));

    private void Show(double at)
    {
        if (shown == at)
            return;
        shown = at;
        state.Show((float)at);
    }
}
