namespace Engine;

/// <summary>The value that a track has reached at a time.</summary>
[Fill]
public sealed class AnimationKey
{
    internal const string Kind = "moved value";

    /// <summary>Seconds from the state's start.</summary>
    public float Time { get; set; }

    /// <summary>
    /// The value as templates write it: "12.5", "0 40", "#ffcc00", "true". One number for a vector stands for all its parts.
    /// Empty for what the state has found there when it began.
    /// </summary>
    [Fill(Names = Kind)]
    public string Value { get; set; } = "";

    /// <summary>The value of a track of sprites.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>The course from the key before to this one. What cannot be mixed changes at the key's time.</summary>
    public Ease Ease { get; set; }
}
