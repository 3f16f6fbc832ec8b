using System.Reflection;

namespace Engine;

// What a member can be given, besides numbers, texts, lists and records of values.

/// <summary>An object of the same template, or one of its components.</summary>
internal sealed record ObjectValue(Node Node, ValueSet? Component, bool IsTransform = false);

/// <summary>Something that is asked for by its name when the template is loaded.</summary>
internal sealed record AssetValue(string Name, bool IsTemplate);

/// <summary>A value that the member's class offers by name.</summary>
internal sealed record NamedValue(string Name);

/// <summary>A value that the member's class reads from text itself.</summary>
internal sealed record ParsedValue(string Text);

/// <summary>A call that an event makes.</summary>
internal sealed record CallValue(ObjectValue Target, MethodInfo Method, bool HasArgument, object? Argument);
