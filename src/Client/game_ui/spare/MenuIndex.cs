using Engine;

/// <summary>Marks the list of a menu.</summary>
public sealed class MenuIndex : Component;
