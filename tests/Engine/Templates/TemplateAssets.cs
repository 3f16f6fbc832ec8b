using System.Reflection;

namespace Engine.Tests;

/// <summary>Templates of a folder together with some sprites.</summary>
public sealed class TemplateAssets : IAssetSource
{
    private readonly TemplateFolder folder;
    private readonly Sprite[] sprites;

    public TemplateAssets(string path, params Sprite[] sprites)
    {
        this.sprites = sprites;
        var names = new Dictionary<string, IReadOnlySet<string>>
        {
            ["Sprite"] = sprites.Select(sprite => sprite.Name).ToHashSet(),
            ["term"] = new HashSet<string> { "Example/title", "Example/intro", "Common/yes" },
        };
        var compiler = new TemplateCompiler([Assembly.GetExecutingAssembly()], names);
        Errors = [.. compiler.CompileFolder(path).Errors.Select(error => error.ToString())];
        folder = new TemplateFolder(compiler, path, this);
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
            folder.Delete(true);
        }
    }

    public T Get<T>(string name) => (T)folder.Find(typeof(T), name)!;

    object? IAssetSource.Find(Type type, string name) => Array.Find(sprites, sprite => type == typeof(Sprite) && sprite.Name == name);
}
