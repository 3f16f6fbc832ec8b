namespace System.Security;

/// <summary>
/// Marks a method that asks for its caller. The runtime knows it by this name: it then neither builds the caller into another method nor leaves it early
/// for a call that is its last.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class DynamicSecurityMethodAttribute : Attribute;
