/*
 * Compiles the definitions of one folder on demand and keeps each result with its own errors.
 * Compile looks in the cache and lets Make choose by kind; nodes are built, their sizes settled,
 * their members bound by a Binder and the outcome written by TemplateWriter. Scenes and objects
 * then pass through Finish, which loads the written data to test animators and may compile
 * animations through the same cache. A faulty object is written again with a message on it, while
 * Errors gathers the mistakes of all that has been compiled so far.
 */
using System.Collections.Concurrent;
using System.Xml.Linq;

namespace Engine;

/// <summary>Compiles what one folder defines. Any number of threads may ask for templates at once.</summary>
internal sealed class Compilation
{
    private readonly ClassNames classes;
    private readonly IReadOnlyDictionary<string, IReadOnlySet<string>> names;
    private readonly TemplateGroups groups;
    private readonly TemplateTypes types;
    private readonly ErrorList sourceErrors = new();
    /// <summary>
    /// Two threads that ask for the same definition at once may both run Make, but only one result
    /// is kept and given to both. Make must therefore put its errors in its own list and not in a
    /// shared one.
    /// </summary>
    private readonly ConcurrentDictionary<Definition, (CompiledTemplate? Template, ErrorList Errors)> compiled = new();

    public Compilation(string folder, ClassNames classes, IReadOnlyDictionary<string, IReadOnlySet<string>> names)
    {
        this.classes = classes;
        this.names = names;
        Library = new TemplateLibrary(folder, sourceErrors);
        groups = new TemplateGroups(Library, names);
        groups.Expand(sourceErrors);
        types = new TemplateTypes(Library, classes, names);
    }

    public TemplateLibrary Library { get; }

    /// <summary>The mistakes of all that has been compiled, and those that kept sources from being read.</summary>
    public IReadOnlyList<TemplateError> Errors
    {
        get
        {
            // The mistakes of all results are collected before any list is asked for its placed
            // ones, since Placed needs the whole set.
            var own = compiled.Values.SelectMany(result => result.Errors.Own).ToHashSet();
            return
            [
                .. sourceErrors.All.Concat(compiled.Values.SelectMany(result => result.Errors.Placed(own))).Distinct()
                    .OrderBy(error => error.File, StringComparer.Ordinal).ThenBy(error => error.Line),
            ];
        }
    }

    /// <returns>The template; null for a part, which is only checked, and for data without a class.</returns>
    public CompiledTemplate? Compile(Definition definition) => compiled.GetOrAdd(definition, Make).Template;

    private (CompiledTemplate? Template, ErrorList Errors) Make(Definition definition)
    {
        var errors = new ErrorList(definition.Element);
        // Everything that is neither data nor a scene is treated as an object, parts included.
        var template = definition.Kind switch
        {
            "data" => MakeData(definition, errors),
            "scene" => MakeScene(definition, errors),
            _ => MakeObject(definition, errors),
        };
        // The errors are kept even without a template, so checking a part still reports its
        // mistakes.
        if (template is null)
            return (null, errors);
        return (template with { Folder = definition.Folder!, Place = SourceFile.PlaceOf(definition.Element), Groups = groups.Of(definition) }, errors);
    }

    private CompiledTemplate? MakeData(Definition definition, ErrorList errors)
    {
        if (new NodeBuilder(Library, classes, errors).BuildData(definition.Element) is not { } data)
            return null;
        // Data has no objects, hence no roots and no node; it is checked as strictly as a finished
        // template.
        new Binder([], false, new ValueConverter(Library, names, errors), types, errors).Bind(data, null);
        return TemplateWriter.Write(definition.Name, data);
    }

    private CompiledTemplate MakeScene(Definition definition, ErrorList errors)
    {
        var builder = new NodeBuilder(Library, classes, errors);
        // Each element directly inside the scene becomes a root of its own.
        var roots = definition.Element.Elements().Select(element => builder.Build(element, null, null)).ToList();
        Bind(roots, false, errors);
        return Finish(TemplateWriter.Write(definition.Name, TemplateKind.Scene, roots), roots, errors);
    }

    private CompiledTemplate? MakeObject(Definition definition, ErrorList errors)
    {
        var root = new NodeBuilder(Library, classes, errors).Build(definition);
        Bind([root], definition.Kind == "part", errors);
        if (definition.Kind == "part")
            return null;
        // Finish may add errors, so they are counted only after it. Components are stated only for
        // an object without any.
        var template = Finish(TemplateWriter.Write(definition.Name, TemplateKind.Object, [root]), [root], errors);
        if (errors.All.Count == 0)
            return template with { Components = [.. root.Components.Select(component => component.Type)] };
        // The first result is dropped: the root gets the message as its last child and is written
        // anew, so the object can still be loaded and shows what is wrong.
        root.Children.Add(MakeMessage(errors.All));
        return TemplateWriter.Write(definition.Name, TemplateKind.Object, [root]);
    }

    private void Bind(IReadOnlyList<Node> roots, bool isPart, ErrorList errors)
    {
        // Sizes are settled on all nodes before the first member is bound. For a part this happens
        // without reporting anything.
        foreach (var node in roots.SelectMany(root => root.Tree()))
        {
            errors.At = node;
            StackedSizes.Settle(node, isPart ? null : errors);
        }

        new Binder(roots, isPart, new ValueConverter(Library, names, errors), types, errors).Bind();
    }

    /// <summary>Lets each animator say what it misses in the finished template.</summary>
    private CompiledTemplate Finish(CompiledTemplate template, IReadOnlyList<Node> roots, ErrorList errors)
    {
        var animators = roots.SelectMany(root => root.Tree()).SelectMany(node => node.Components.Select(component => (Node: node, Component: component)))
            .Where(item => item.Component.Type == typeof(Animator)).ToList();
        // Loading is costly and pointless if no animator has been given an animation, so the
        // template is returned as it is.
        if (!animators.Exists(item => item.Component.Find(nameof(Animator.Asset)) is { IsEmpty: false }))
            return template;
        var loaded = new TemplateLoader(new AnimationSource(this)) { ReportsMissing = false }.Load(template.Data);
        IReadOnlyList<SceneObject> made = loaded is SceneTemplate scene ? scene.Roots : [(SceneObject)loaded];
        // Pairs loaded animators with their nodes by position alone, so both sides must list them
        // in the same order, inactive or not.
        foreach (var (animator, (node, component)) in made.SelectMany(root => root.GetComponentsBelow<Animator>(true)).Zip(animators))
        {
            errors.At = node;
            var source = component.Find(nameof(Animator.Asset))?.Text?.Source ?? component.Source;
            foreach (var mistake in animator.FindMistakes())
                errors.Add(source, $"The animation {animator.Asset?.Name} does not fit: {mistake}.");
        }

        return template;
    }

    /// <summary>A strip across the top of a faulty template that tells what is wrong in it.</summary>
    private Node MakeMessage(IReadOnlyList<TemplateError> mistakes)
    {
        var element = XElement.Parse("""
            <column name="Mistakes" at="top" height="40" fitHeight="preferred" controlsHeight="true" padding="16" color="#900010e8">
              <text fontSize="24" color="white"/>
            </column>
            """);
        // Set after parsing, so that signs such as < in a mistake are taken as text and not as
        // markup.
        element.Element("text")!.SetAttributeValue("text", string.Join('\n', mistakes));
        // The strip comes from no file, so it gets a document with a nameless source file to be
        // placed in.
        new XDocument(element).AddAnnotation(new SourceFile("", null));
        // A separate list that is dropped afterwards keeps the strip's own mistakes out of the
        // report.
        var errors = new ErrorList();
        var message = new NodeBuilder(Library, classes, errors).Build(element, null, null);
        Bind([message], false, errors);
        return message;
    }

    /// <summary>Knows animations and nothing else.</summary>
    private sealed class AnimationSource(Compilation compilation) : IAssetSource
    {
        /// <summary>
        /// Compiles the animation if nobody has yet; its mistakes stay with its own definition.
        /// Other types, unknown names and data that gave no template yield null, which the loaders
        /// here are told not to report.
        /// </summary>
        public object? Find(Type type, string name) =>
            type == typeof(AnimationAsset) && compilation.Library.FindData(name) is { } definition && compilation.Compile(definition) is { } data
                ? new TemplateLoader(this) { ReportsMissing = false }.Load(data.Data)
                : null;
    }
}
