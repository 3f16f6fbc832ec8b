namespace Engine;

/// <summary>A rectangle that tells when another one begins or stops overlapping it, on whatever canvas.</summary>
public sealed class RectArea : Component
{
    /// <summary>Tells the other area, also when this one was moved.</summary>
    public EventList<RectArea> Entered { get; } = new();

    /// <summary>Tells the other area, also when it has been hidden or destroyed.</summary>
    public EventList<RectArea> Exited { get; } = new();
}
