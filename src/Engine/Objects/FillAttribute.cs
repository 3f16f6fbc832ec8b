namespace Engine;

/// <summary>
/// Marks a field or property that a template fills by its name and that copies of an object take over.
/// A reference type without "?" is required: the content build refuses a template that leaves it empty.
/// On a class it marks a plain record that may stand in such a member; every copy of an object gets a record of its own.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Class)]
public sealed class FillAttribute : Attribute
{
    /// <summary>What kind of thing a text names, "term" for example. The content build then checks that there is one of that name.</summary>
    public string? Names { get; init; }
}
