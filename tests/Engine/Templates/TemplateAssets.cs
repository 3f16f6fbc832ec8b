using System.Reflection;

namespace Engine.Tests;

/// <summary>Compiles a folder and loads its templates when they are asked for, as a bundle does.</summary>
public sealed class TemplateAssets : IAssetSource
{
    private readonly Dictionary<string, CompiledTemplate> compiled;
    private readonly Dictionary<string, object> loaded = [];

    public TemplateAssets(string folder, params IEnumerable<Sprite> sprites)
    {
        foreach (var sprite in sprites)
            loaded[sprite.Name] = sprite;
        var names = new Dictionary<string, IReadOnlySet<string>>
        {
            ["Sprite"] = loaded.Keys.ToHashSet(),
            ["term"] = new HashSet<string> { "Example/title", "Example/intro", "Common/yes" },
        };
        var (templates, errors) = new TemplateCompiler([Assembly.GetExecutingAssembly()], names).CompileFolder(folder);
        compiled = templates.ToDictionary(template => template.Name);
        Errors = [.. errors.Select(error => error.ToString())];
    }

    public IReadOnlyList<string> Errors { get; }

    public object? Find(Type type, string name)
    {
        if (!loaded.TryGetValue(name, out var found) && compiled.TryGetValue(name, out var template))
            loaded[name] = found = new TemplateLoader(this).Load(template.Data);
        return type.IsInstanceOfType(found) ? found : null;
    }

    public T Get<T>(string name) => (T)Find(typeof(T), name)!;
}
