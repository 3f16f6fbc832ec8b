namespace Engine;

/// <summary>A value that the member's class reads from text itself.</summary>
internal sealed record ParsedValue(string Text);
