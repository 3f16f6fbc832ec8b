namespace Engine;

/// <summary>A touch that stays in its place for some time; after that it may move.</summary>
public sealed class LongPressGesture : Gesture
{
    /// <summary>In seconds; 0 begins with the touch.</summary>
    public float MinimumDuration { get; set; } = 0.5f;
}
