namespace Engine;

/// <summary>Tweens, pauses and calls one after another or side by side. It runs by itself from this frame on; an empty one ends at once.</summary>
public sealed class Sequence : Tween
{
    /// <summary>Adds a tween after all that is there.</summary>
    public Sequence Then(Tween tween) => throw new NotImplementedException();

    /// <summary>Adds a tween that starts together with the one added last.</summary>
    public Sequence With(Tween tween) => throw new NotImplementedException();

    /// <summary>Adds a tween at a time of its own, counted from the start.</summary>
    public Sequence At(float seconds, Tween tween) => throw new NotImplementedException();

    /// <summary>Adds a pause at the end.</summary>
    public Sequence ThenWait(float seconds) => throw new NotImplementedException();

    /// <summary>Adds a call at the end.</summary>
    public Sequence ThenCall(Action action) => throw new NotImplementedException();

    /// <summary>Moves all that is there back by some time.</summary>
    public Sequence WaitFirst(float seconds) => throw new NotImplementedException();
}
