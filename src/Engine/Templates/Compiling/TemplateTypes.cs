using System.Collections.Concurrent;

namespace Engine;

/// <summary>Knows which components the root objects of templates have, for those who refer to them.</summary>
internal sealed class TemplateTypes(TemplateLibrary library, ClassNames classes, IReadOnlyDictionary<string, IReadOnlySet<string>> names)
{
    private readonly ConcurrentDictionary<Definition, IReadOnlyList<Type>> known = new();

    /// <summary>Finds a template by name, or notes the mistake.</summary>
    /// <param name="components">The classes on its root object; null for a template from elsewhere.</param>
    public bool TryFind(string name, Setting user, ErrorList errors, out IReadOnlyList<Type>? components)
    {
        components = null;
        if (library.Find("part", name, user.Source) is { Kind: "template" } template)
        {
            components = known.GetOrAdd(template, found => [.. new NodeBuilder(library, classes, new ErrorList()).Build(found).Components.Select(component => component.Type)]);
            return true;
        }

        if (names.TryGetValue(nameof(SceneObject), out var others) && others.Contains(name))
            return true;
        errors.Add(user.Source, $"There is no template {name}.{Hint.For(name, library.All.Where(other => other.Kind == "template").Select(other => other.Name))}");
        return false;
    }
}
