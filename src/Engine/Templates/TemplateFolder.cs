namespace Engine;

/// <summary>
/// Templates straight from their sources, for previews and tests. Each is compiled when it is first asked for; a faulty one shows its messages in front.
/// </summary>
/// <param name="compiler">Knows the classes and names that may be used.</param>
/// <param name="folder">Holds the sources.</param>
/// <param name="others">Has the pictures, sounds and whatever else the templates refer to.</param>
public sealed class TemplateFolder(TemplateCompiler compiler, string folder, IAssetSource others) : IAssetSource
{
    private readonly Compilation compilation = compiler.Open(folder);
    private readonly Dictionary<Definition, object?> loaded = [];

    /// <summary>The mistakes in all that has been asked for so far.</summary>
    public IReadOnlyList<TemplateError> Errors => compilation.Errors;

    public object? Find(Type type, string name)
    {
        var kind = type == typeof(SceneObject) ? "part" : type == typeof(SceneTemplate) ? "scene" : "data";
        if (compilation.Library.FindLoadable(kind, name) is not { } definition)
            return others.Find(type, name);
        if (!loaded.TryGetValue(definition, out var found))
            loaded[definition] = found = compilation.Compile(definition) is { } template ? new TemplateLoader(this).Load(template.Data) : null;
        return type.IsInstanceOfType(found) ? found : others.Find(type, name);
    }
}
