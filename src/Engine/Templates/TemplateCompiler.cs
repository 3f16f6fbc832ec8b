using System.Reflection;

namespace Engine;

/// <summary>Turns folders of XML files into templates that can be loaded, and finds every mistake in them in one run.</summary>
/// <param name="assemblies">Hold the components and data classes that templates may name.</param>
/// <param name="names">The names that exist, by kind: "Sprite", "Texture" and other asset classes, "term" for texts. What a kind without an entry names is not checked.</param>
public sealed class TemplateCompiler(IEnumerable<Assembly> assemblies, IReadOnlyDictionary<string, IReadOnlySet<string>>? names = null)
{
    private readonly ClassNames classes = new(assemblies);
    private readonly IReadOnlyDictionary<string, IReadOnlySet<string>> names = names ?? new Dictionary<string, IReadOnlySet<string>>();

    /// <summary>Compiles all files below a folder. A faulty template is compiled too: without what is wrong, and with its messages shown in front.</summary>
    public (IReadOnlyList<CompiledTemplate> Templates, IReadOnlyList<TemplateError> Errors) CompileFolder(string folder)
    {
        var compilation = new Compilation(folder, classes, names);
        var templates = compilation.Library.All.AsParallel().AsOrdered().Select(compilation.Compile).ToList();
        return ([.. templates.OfType<CompiledTemplate>()], compilation.Errors);
    }
}
