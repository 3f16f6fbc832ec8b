using Engine;

namespace Client.Tests;

/// <summary>Compiles the shared templates and those of the tests, and loads them when they are asked for, as a bundle does.</summary>
internal sealed class GameTemplates : IAssetSource
{
    private static readonly (IReadOnlyList<CompiledTemplate> Templates, IReadOnlyList<TemplateError> Errors) compiled =
        new TemplateCompiler([typeof(GameEngine).Assembly, typeof(GameTemplates).Assembly]).CompileFolder(Path.Combine(AppContext.BaseDirectory, "Templates"));

    private readonly Dictionary<string, object> loaded = [];

    public static IEnumerable<string> Errors => compiled.Errors.Select(error => error.ToString());

    /// <summary>The names of all templates, scenes left out.</summary>
    public static IEnumerable<string> Names => compiled.Templates.Where(template => template.Kind != TemplateKind.Scene).Select(template => template.Name);

    /// <summary>All that templates refer to besides each other; pictures mostly.</summary>
    public static IEnumerable<string> Assets => compiled.Templates.SelectMany(template => template.References).Except(compiled.Templates.Select(template => template.Name));

    /// <summary>A bundle file with some of the templates.</summary>
    public static byte[] ToBundle(params string[] names) => ToBundle(names, null);

    /// <param name="names">The templates.</param>
    /// <param name="addMore">Adds what else the bundle holds.</param>
    public static byte[] ToBundle(string[] names, Action<BundleWriter>? addMore)
    {
        var bundle = new BundleWriter();
        addMore?.Invoke(bundle);
        foreach (var template in compiled.Templates.Where(template => names.Contains(template.Name)))
            bundle.Add(template);
        return bundle.ToArray();
    }

    public T Get<T>(string name) => (T)Find(typeof(T), name)!;

    /// <summary>Puts a copy on the stage.</summary>
    public SceneObject Make(string name) => Get<SceneObject>(name).Copy();

    public object? Find(Type type, string name)
    {
        // Nobody looks at the pictures here.
        if (type == typeof(Sprite))
            return new Sprite(new Texture(name, 1, 1));
        if (!loaded.TryGetValue(name, out var found) && compiled.Templates.FirstOrDefault(template => template.Name == name) is { } template)
            loaded[name] = found = new TemplateLoader(this).Load(template.Data);
        return type.IsInstanceOfType(found) ? found : null;
    }
}
