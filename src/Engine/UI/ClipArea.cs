namespace Engine;

/// <summary>Shows what stands below its object only within the object's rectangle; touches outside reach nothing below. Switched off, it clips nothing.</summary>
public sealed class ClipArea : Component;
