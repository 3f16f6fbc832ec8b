namespace Engine;

/// <summary>
/// Authored movement that an <see cref="Animator"/> plays: layers that run side by side, each in one of its states.
/// </summary>
public sealed class AnimationAsset : EngineObject
{
    private HashSet<string>? parameters;

    [Fill]
    public string Name { get; set; } = "";

    [Fill]
    public List<AnimationLayer> Layers { get; set; } = [];

    /// <summary>The names of the triggers, flags and numbers that its transitions look at.</summary>
    internal HashSet<string> Parameters =>
        parameters ??= [.. Layers.SelectMany(layer => layer.AllTransitions).SelectMany(way => way.Conditions).Select(condition => condition.Name)];
}
