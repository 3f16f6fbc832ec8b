namespace Engine;

/// <summary>Authored movement that an <see cref="Animator"/> plays: layers that run side by side, each in one of its states.</summary>
public sealed class AnimationAsset : EngineObject
{
    [Fill]
    public string Name { get; set; } = "";

    [Fill]
    public List<AnimationLayer> Layers { get; set; } = [];
}
