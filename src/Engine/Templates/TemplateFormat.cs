namespace Engine;

/// <summary>
/// The stored form of a template: version, kind, name, texts, class names; then the root objects with their components and children, parents first;
/// then the members' values, component by component. Objects, components, texts and classes are meant by their numbers.
/// </summary>
internal static class TemplateFormat
{
    public const byte Version = 1;
}
