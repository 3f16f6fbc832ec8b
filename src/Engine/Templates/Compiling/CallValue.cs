using System.Reflection;

namespace Engine;

/// <summary>A call that an event makes.</summary>
internal sealed record CallValue(ObjectValue Target, MethodInfo Method, bool HasArgument, object? Argument);
