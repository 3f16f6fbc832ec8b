namespace Engine;

/// <summary>Two fingers that close or spread; the mouse wheel stands for them.</summary>
public sealed class PinchGesture : Gesture
{
    public float ZoomSpeed { get; set; } = 1;

    /// <summary>The change since the last update: above 1 for spreading fingers.</summary>
    public float ScaleMultiplier { get; private set; } = 1;
}
