/*
 * Compiles a folder of templates once, in the constructor, and then serves the loaded results and
 * a few given sprites by name. Mistakes are kept as text for the tests to compare, not thrown. The
 * loader gets this same object as its source, so a template that names another comes back here for
 * it.
 */
using System.Reflection;

namespace Engine.Tests;

/// <summary>Templates of a folder together with some sprites.</summary>
public sealed class TemplateAssets : IAssetSource
{
    private readonly IReadOnlyList<CompiledTemplate> templates;
    /// <summary>
    /// Keeps what was loaded, so that asking twice for a name gives the same object and references
    /// between templates meet.
    /// </summary>
    private readonly Dictionary<CompiledTemplate, object> loaded = [];
    private readonly Sprite[] sprites;

    public TemplateAssets(string path, params Sprite[] sprites)
    {
        this.sprites = sprites;
        // The names the compiler may accept for sprites and terms; one outside these sets is told
        // as a mistake.
        var names = new Dictionary<string, IReadOnlySet<string>>
        {
            ["Sprite"] = sprites.Select(sprite => sprite.Name).ToHashSet(),
            ["term"] = new HashSet<string> { "Example/title", "Example/intro", "Common/yes" },
        };
        (templates, var errors) = new TemplateCompiler([Assembly.GetExecutingAssembly()], names).CompileFolder(path);
        Errors = [.. errors.Select(error => error.ToString())];
    }

    /// <summary>The mistakes in the whole folder.</summary>
    public IReadOnlyList<string> Errors { get; }

    /// <summary>Writes sources into a folder for as long as it takes to read them.</summary>
    public static TemplateAssets From(params IEnumerable<(string File, string Text)> sources)
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            foreach (var (file, text) in sources)
            {
                var path = Path.Combine(folder.FullName, file);
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                File.WriteAllText(path, text);
            }

            return new TemplateAssets(folder.FullName);
        }
        finally
        {
            // The compiler has read the files by now, and the folder goes even if it throws.
            folder.Delete(true);
        }
    }

    /// <summary>
    /// A name that isn't found comes back as null for a class, and a result of another type makes
    /// the cast throw.
    /// </summary>
    public T Get<T>(string name) => (T)Find(typeof(T), name)!;

    public object? Find(Type type, string name)
    {
        if (type == typeof(Sprite))
            return Array.Find(sprites, sprite => sprite.Name == name);
        // Only sprites are told apart by type; for anything else the name alone decides.
        if (templates.FirstOrDefault(template => template.Name == name) is not { } template)
            return null;
        if (!loaded.TryGetValue(template, out var found))
            loaded[template] = found = new TemplateLoader(this).Load(template.Data);
        return found;
    }
}
