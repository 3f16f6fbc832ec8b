using System.Reflection;

namespace Engine;

/// <summary>The classes that templates may name, by their short or full names.</summary>
internal sealed class ClassNames
{
    private readonly Dictionary<string, List<Type>> classes = [];

    public ClassNames(IEnumerable<Assembly> assemblies)
    {
        foreach (var type in assemblies.Append(typeof(ClassNames).Assembly).Distinct().SelectMany(assembly => assembly.GetTypes()))
        {
            if (type is { IsClass: true, IsGenericTypeDefinition: false } && !(type.IsAbstract && type.IsSealed) && !type.Name.Contains('<', StringComparison.Ordinal))
                Add(type);
        }
    }

    /// <summary>The class of a name, or null after an error has been added.</summary>
    /// <param name="name">"GuildItem", or with as much of its namespace as tells it from others: "Battle.GuildItem".</param>
    /// <param name="wanted">What it must derive from.</param>
    public Type? Find(Setting name, Type wanted, ErrorList errors)
    {
        var shortName = name.Text[(name.Text.LastIndexOf('.') + 1)..];
        var found = classes.GetValueOrDefault(shortName, [])
            .Where(type => type.IsAssignableTo(wanted) && (type.Name == name.Text || FullName(type).EndsWith("." + name.Text, StringComparison.Ordinal) || FullName(type) == name.Text))
            .ToList();
        switch (found.Count)
        {
            case 1:
                return found[0];
            case 0:
                var known = classes.Where(entry => entry.Value.Exists(type => type.IsAssignableTo(wanted))).Select(entry => entry.Key);
                errors.Add(name.Source, $"There is no {(wanted == typeof(Component) ? "component" : "class")} {name.Text}.{Hint.For(name.Text, known)}");
                return null;
            default:
                errors.Add(name.Source, $"{name.Text} may be {string.Join(" or ", found.Select(FullName))}; write more of the name.");
                return null;
        }
    }

    private static string FullName(Type type) => type.FullName!.Replace('+', '.');

    private void Add(Type type)
    {
        if (!classes.TryGetValue(type.Name, out var same))
            classes[type.Name] = same = [];
        same.Add(type);
    }
}
