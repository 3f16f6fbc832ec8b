namespace Engine;

/// <summary>A value that the member's class offers by name.</summary>
internal sealed record NamedValue(string Name);
