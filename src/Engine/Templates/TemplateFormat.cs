namespace Engine;

/// <summary>
/// The stored form of a template: version, kind, name, texts, class names; then the root objects with their components and children, parents first;
/// then the members' values, component by component. Objects, components, texts and classes are meant by their numbers.
/// </summary>
internal static class TemplateFormat
{
    public const byte Version = 1;
}

/// <summary>What an object's place differs in from one at its parent's pivot.</summary>
[Flags]
internal enum NodeFlags : byte
{
    None = 0,
    Template = 1,
    Inactive = 2,
    Rect = 4,
    Position = 8,
    Angles = 16,
    Scale = 32,
    Layer = 64,
    Tag = 128,
}

/// <summary>The form in which a value is stored; the member's type tells what becomes of it.</summary>
internal enum ValueForm : byte
{
    Null,
    False,
    True,
    Integer,
    Real,
    Text,
    Numbers,
    Object,
    Transform,
    Component,
    Asset,
    Template,
    Named,
    Parsed,
    List,
    Record,
    Calls,
}
