using Engine;

/// <summary>Marks a canvas of the game.</summary>
public sealed class BaseCanvas : Component;
