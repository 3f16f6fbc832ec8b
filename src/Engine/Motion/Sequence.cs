namespace Engine;

/// <summary>Tweens, pauses and calls one after another or side by side. It runs by itself from this frame on; an empty one ends at once.</summary>
public sealed class Sequence : Tween
{
    /// <summary>In the order of their starts.</summary>
    private readonly List<(double Start, Tween Tween)> parts = [];
    private double length;
    private double lastStart;
    private int pass;

    internal override bool? IsTargetGone
    {
        get
        {
            bool? gone = null;
            foreach (var (_, part) in parts)
            {
                if (part.IsTargetGone == false)
                    return false;
                gone ??= part.IsTargetGone;
            }

            return gone;
        }
    }

    private protected override double Length => length;

    /// <summary>Adds a tween after all that is there.</summary>
    public Sequence Then(Tween tween) => Add(length, tween);

    /// <summary>Adds a tween that starts together with the one added last.</summary>
    public Sequence With(Tween tween) => Add(lastStart, tween);

    /// <summary>Adds a tween at a time of its own, counted from the start.</summary>
    public Sequence At(float seconds, Tween tween) => Add(seconds, tween);

    /// <summary>Adds a pause at the end.</summary>
    public Sequence ThenWait(float seconds)
    {
        length += seconds;
        return this;
    }

    /// <summary>Adds a call at the end.</summary>
    public Sequence ThenCall(Action action) => Add(length, new CallTween(action));

    /// <summary>Moves all that is there back by some time.</summary>
    public Sequence WaitFirst(float seconds)
    {
        for (var i = 0; i < parts.Count; i++)
            parts[i] = (parts[i].Start + seconds, parts[i].Tween);
        lastStart += seconds;
        length += seconds;
        return this;
    }

    internal override void End()
    {
        base.End();
        foreach (var (_, part) in parts)
            part.End();
    }

    internal override void Rewind()
    {
        base.Rewind();
        pass = 0;
        RewindParts();
    }

    internal override bool? IsOf(object target)
    {
        bool? isOf = null;
        foreach (var (_, part) in parts)
        {
            if (part.IsOf(target) == false)
                return false;
            isOf ??= part.IsOf(target);
        }

        return isOf;
    }

    internal override void KillOf(object target, bool complete)
    {
        base.KillOf(target, complete);
        for (var i = 0; IsPlaying && i < parts.Count; i++)
            parts[i].Tween.KillOf(target, complete);
    }

    /// <summary>Every part takes its own start when its turn comes.</summary>
    private protected override void TakeStart()
    {
    }

    private protected override void Run(double time)
    {
        // An endless sequence within a completed one has no last pass to go to.
        var (target, passed) = double.IsInfinity(time) ? (pass, length) : Split(time);
        for (; pass < target && IsPlaying; pass++)
        {
            RunPass(length);
            if (!TurnsBack || pass % 2 == 1)
                RewindParts();
        }

        if (IsPlaying)
            RunPass(passed);
    }

    private protected override void Place(double time)
    {
        var (target, passed) = Split(time);
        if (TurnsBack && target % 2 == 1)
            passed = length - passed;
        for (var i = parts.Count - 1; i >= 0 && parts[i].Start > passed; i--)
            parts[i].Tween.Show(0);
        for (var i = 0; i < parts.Count && parts[i].Start <= passed; i++)
            parts[i].Tween.Show(passed - parts[i].Start);
    }

    private protected override void KillParts()
    {
        for (var i = 0; i < parts.Count; i++)
            parts[i].Tween.Kill();
    }

    private Sequence Add(double start, Tween tween)
    {
        tween.BecomePart();
        var index = parts.Count;
        while (index > 0 && parts[index - 1].Start > start)
            index--;
        parts.Insert(index, (start, tween));
        lastStart = start;
        length = Math.Max(length, start + tween.Total);
        return this;
    }

    private void RunPass(double time)
    {
        if (TurnsBack && pass % 2 == 1)
        {
            Place(pass * length + time);
            return;
        }

        for (var i = 0; i < parts.Count && parts[i].Start <= time + Clock.Tolerance; i++)
            parts[i].Tween.Seek(Math.Max(0, time - parts[i].Start));
    }

    private void RewindParts()
    {
        for (var i = parts.Count - 1; i >= 0; i--)
            parts[i].Tween.Rewind();
    }
}
