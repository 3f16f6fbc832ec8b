using Engine;

/// <summary>Marks the place of a status display in a trial scene.</summary>
public sealed class StatusGUI : Component;
