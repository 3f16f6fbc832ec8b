using System.Reflection;
using System.Xml.Linq;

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
        var errors = new ErrorList();
        var library = new TemplateLibrary(folder, errors);
        var types = new TemplateTypes(library, classes, names);
        var results = library.All.Where(definition => definition.IsLoadable || definition.Kind == "part").AsParallel().AsOrdered()
            .Select(definition => Compile(definition, library, types)).ToList();
        return ([.. results.Select(result => result.Template).OfType<CompiledTemplate>()],
            [.. errors.All.Concat(results.SelectMany(result => result.Errors)).Distinct().OrderBy(error => error.File, StringComparer.Ordinal).ThenBy(error => error.Line)]);
    }

    private (CompiledTemplate? Template, IReadOnlyList<TemplateError> Errors) Compile(Definition definition, TemplateLibrary library, TemplateTypes types)
    {
        var errors = new ErrorList();
        var builder = new NodeBuilder(library, classes, errors);
        var converter = new ValueConverter(library, names, errors);
        if (definition.Kind == "data")
        {
            if (builder.BuildData(definition.Element) is not { } data)
                return (null, errors.All);
            new Binder([], false, converter, types, errors).Bind(data, null);
            return (TemplateWriter.Write(definition.Name, data) with { Folder = definition.Folder! }, errors.All);
        }

        var isScene = definition.Kind == "scene";
        IReadOnlyList<Node> roots = isScene ? [.. definition.Element.Elements().Select(element => builder.Build(element, null, null))] : [builder.Build(definition)];
        new Binder(roots, definition.Kind == "part", converter, types, errors).Bind();
        var compiled = TemplateWriter.Write(definition.Name, isScene ? TemplateKind.Scene : TemplateKind.Object, roots, converter);
        return (definition.Kind == "part" ? null : compiled with { Folder = definition.Folder! }, errors.All);
    }
}
