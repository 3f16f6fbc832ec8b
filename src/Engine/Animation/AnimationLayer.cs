namespace Engine;

/// <summary>A set of states of which one is current.</summary>
[Fill]
public sealed class AnimationLayer
{
    public string Name { get; set; } = "Base";

    /// <summary>The state it begins in; the first one where none is named.</summary>
    public string? Default { get; set; }

    public List<AnimationState> States { get; set; } = [];

    /// <summary>Transitions that every state has, after its own.</summary>
    public List<AnimationTransition> Transitions { get; set; } = [];

    internal string First => Default ?? States.FirstOrDefault()?.Name ?? "";

    internal IEnumerable<AnimationTransition> AllTransitions => States.SelectMany(state => state.Transitions).Concat(Transitions);

    internal AnimationState? Find(string name) => States.Find(state => state.Name == name);
}
