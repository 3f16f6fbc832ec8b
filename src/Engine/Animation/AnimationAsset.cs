namespace Engine;

/// <summary>
/// Authored movement that an <see cref="Animator"/> plays: layers that run side by side, each in one of its states.
/// </summary>
[Fill]
public sealed class AnimationAsset
{
    public string Name { get; set; } = "";

    public List<AnimationLayer> Layers { get; set; } = [];
}
