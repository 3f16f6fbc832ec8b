namespace Engine;

/// <summary>A touch that moves.</summary>
public sealed class DragGesture : Gesture;
