namespace Engine;

/// <summary>The state that a layer of an <see cref="Animator"/> is in, as it was when asked.</summary>
/// <param name="Name">The state's name.</param>
/// <param name="Time">The passes since the state began: 1 after the first, and on from there, also while the end is held. Infinite in a state without length.</param>
/// <param name="Tags">What the state is marked with.</param>
public readonly record struct AnimatorState(string Name, float Time, IReadOnlyList<string> Tags)
{
    public int Hash => Name.GetHashCode();

    public bool HasTag(string tag) => Tags.Contains(tag);
}
