namespace Engine;

/// <summary>
/// Plays an animation on its object and all below. It starts in the default state whenever its object is switched on; switched off alone, it holds its pose.
/// What does not exist counts as a state of length 0 that has ended, with one line in the log, so that nobody waits for ever.
/// </summary>
public sealed class Animator : Component
{
    /// <summary>May be exchanged at any time; the new one starts in its default state.</summary>
    [Fill]
    public AnimationAsset? Asset { get; set; }

    /// <summary>1 is as written, 0 holds.</summary>
    [Fill]
    public float Speed { get; set; } = 1;

    /// <summary>The names of the triggers, flags and numbers that the animation looks at.</summary>
    public IReadOnlyCollection<string> Parameters => throw new NotImplementedException();

    public bool HasParameter(string name) => Parameters.Contains(name);

    /// <summary>Opens the ways that wait for it, until one is taken. The state has changed before the next frame.</summary>
    public void SetTrigger(string name) => throw new NotImplementedException();

    public void ResetTrigger(string name) => throw new NotImplementedException();

    public void SetFlag(string name, bool value) => throw new NotImplementedException();

    public bool GetFlag(string name) => throw new NotImplementedException();

    public void SetNumber(string name, float value) => throw new NotImplementedException();

    public float GetNumber(string name) => throw new NotImplementedException();

    /// <summary>The present state of a layer. To wait for a certain one, ask <see cref="HasPlayed"/>: that ends also where the state is missing.</summary>
    public AnimatorState Current(int layer = 0) => throw new NotImplementedException();

    public string LayerName(int layer) => throw new NotImplementedException();

    /// <summary>Whether a state is the present one and more than so many passes of it have gone by.</summary>
    public bool HasPlayed(string state, float passes = 1, int layer = 0) => throw new NotImplementedException();

    /// <summary>Whether the present state carries a tag and more than so many passes of it have gone by.</summary>
    public bool HasPlayedTag(string tag, float passes = 1, int layer = 0) => throw new NotImplementedException();

    /// <summary>Goes to a state at once, at a time counted in passes.</summary>
    public void Play(string state, float time = 0, int layer = 0) => throw new NotImplementedException();

    /// <summary>Moves the present state to a time counted in passes; 0 plays it from its start.</summary>
    public void SetTime(float time, int layer = 0) => throw new NotImplementedException();
}
