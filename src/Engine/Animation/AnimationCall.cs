namespace Engine;

/// <summary>Calls a component when a state passes a time.</summary>
[Fill]
public sealed class AnimationCall
{
    /// <summary>Seconds from the state's start.</summary>
    public float Time { get; set; }

    /// <summary>A method of any component of the animator's object; "Panel.Show" names one of an object below.</summary>
    public string Method { get; set; } = "";

    /// <summary>The number or text that the method is given; null for a method that takes nothing.</summary>
    public string? Argument { get; set; }
}
