namespace Engine;

/// <summary>The state that a layer of an <see cref="Animator"/> is in, as it was when asked.</summary>
/// <param name="Name">The state's name.</param>
/// <param name="Layer">The layer's name.</param>
/// <param name="Time">The passes since the state began: 1 after the first, and on from there, also while the end is held. Infinite for what is missing.</param>
/// <param name="Length">Seconds of one pass.</param>
/// <param name="Tags">What the state is marked with.</param>
public readonly record struct AnimatorState(string Name, string Layer, float Time, float Length, IReadOnlyList<string> Tags)
{
    /// <summary>Layer and state as "Layer.State".</summary>
    public string FullName => $"{Layer}.{Name}";

    /// <summary>Tells states apart, also those of one name in two layers.</summary>
    public int Hash => HashCode.Combine(Layer, Name);

    internal static AnimatorState Missing(string name, string layer) => new(name, layer, float.PositiveInfinity, 0, []);

    public bool HasTag(string tag) => Tags.Contains(tag);
}
