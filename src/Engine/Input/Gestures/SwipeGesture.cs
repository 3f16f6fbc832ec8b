namespace Engine;

/// <summary>A quick straight movement.</summary>
public sealed class SwipeGesture : Gesture
{
    public SwipeDirection Direction { get; set; } = SwipeDirection.Any;

    /// <summary>How many times longer the way must be than its deviation to the side.</summary>
    public float DirectionThreshold { get; set; } = 1;

    /// <summary>Which way it went; never <see cref="SwipeDirection.Any"/> once it has ended.</summary>
    public SwipeDirection EndDirection { get; private set; } = SwipeDirection.Any;
}
