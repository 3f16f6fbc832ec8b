namespace Engine;

/// <summary>A way from one state to another.</summary>
[Fill]
public sealed class AnimationTransition
{
    private AnimationCondition[]? conditions;

    /// <summary>The name of the state it leads to.</summary>
    public string To { get; set; } = "";

    /// <summary>
    /// What must hold, all of it: "Open" for a trigger or a flag that is on, "!IsOn" for a flag that is off,
    /// "Index=2", "Index!=2", "Speed>1", "Speed&lt;1" for numbers; separated by blanks.
    /// </summary>
    public string When { get; set; } = "";

    /// <summary>Whether a pass of the state must have ended first. Without this and <see cref="When"/> the way is always open.</summary>
    public bool AtEnd { get; set; }

    internal AnimationCondition[] Conditions =>
        conditions ??= [.. When.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(AnimationCondition.Read)];
}
