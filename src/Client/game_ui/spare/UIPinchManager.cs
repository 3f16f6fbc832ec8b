using Engine;

/// <summary>Marks the object whose labels follow the camera's zoom.</summary>
public sealed class UIPinchManager : Component;
