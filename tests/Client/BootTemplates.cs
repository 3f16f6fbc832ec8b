/*
 * Compiles the boot templates once per process, when one is first needed, with the terms of
 * Localization at hand for the compiler. Each instance loads the templates it is asked for and
 * keeps them. It passes itself to the loader as the source, so a template inside another comes
 * back through Find to Load.
 */
using Engine;
using Xunit;

namespace Client.Tests;

/// <summary>The templates that the game shows before it has loaded anything.</summary>
internal sealed class BootTemplates : IAssetSource
{
    private static readonly Lazy<Dictionary<string, CompiledTemplate>> Compiled = new(Compile);

    private readonly Dictionary<string, SceneObject> loaded = [];

    /// <summary>Puts a copy on the stage.</summary>
    public SceneObject Make(string name) => Load(name)!.Copy();

    public object? Find(Type type, string name) => type == typeof(SceneObject) ? Load(name) : null;

    private static Dictionary<string, CompiledTemplate> Compile()
    {
        var terms = Localization.Sources.SelectMany(source => source.Terms).ToHashSet();
        var (templates, errors) = new TemplateCompiler([typeof(UIManager).Assembly], new Dictionary<string, IReadOnlySet<string>> { ["term"] = terms })
            .CompileFolder(Path.Combine(AppContext.BaseDirectory, "boot"));
        Assert.Empty(errors);
        return templates.ToDictionary(template => template.Name);
    }

    private SceneObject? Load(string name)
    {
        // A name that was not compiled gives null, on which Make throws.
        if (!loaded.TryGetValue(name, out var template) && Compiled.Value.TryGetValue(name, out var compiled))
            loaded[name] = template = (SceneObject)new TemplateLoader(this).Load(compiled.Data);
        return template;
    }
}
