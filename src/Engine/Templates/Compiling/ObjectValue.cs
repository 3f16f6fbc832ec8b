namespace Engine;

/// <summary>An object of the same template, or one of its components.</summary>
internal sealed record ObjectValue(Node Node, ValueSet? Component, bool IsTransform = false);
