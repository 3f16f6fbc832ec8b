using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>All that a folder's source files define. What stands in a folder is known there and in the folders below; templates are known everywhere.</summary>
internal sealed class TemplateLibrary
{
    private readonly Dictionary<(string Kind, string Name), List<Definition>> definitions = [];

    public TemplateLibrary(string folder, ErrorList errors)
    {
        using (var own = typeof(TemplateLibrary).Assembly.GetManifestResourceStream("Engine.Elements.xml")!)
            Add(XDocument.Load(own, LoadOptions.SetLineInfo), new SourceFile("Elements.xml", null), errors);
        var paths = Directory.GetFiles(folder, "*.xml", SearchOption.AllDirectories);
        Array.Sort(paths, StringComparer.Ordinal);
        foreach (var (path, document, error) in paths.AsParallel().AsOrdered().Select(Read))
        {
            var name = Path.GetRelativePath(folder, path).Replace('\\', '/');
            if (document is null)
                errors.Add(name, error!.LineNumber, error.Message);
            else
                Add(document, new SourceFile(name, Path.GetDirectoryName(name)!.Replace('\\', '/')), errors);
        }
    }

    /// <summary>Everything that is compiled or at least checked: templates, scenes, data and parts.</summary>
    public IEnumerable<Definition> All => definitions.Values.SelectMany(same => same).Where(definition => definition.IsLoadable || definition.Kind == "part");

    /// <summary>What a name means to the one who uses it: the definition nearest to it, from its own folder upwards.</summary>
    /// <param name="kind">"style", "color", "number", "part" …; parts and templates are one kind, since both can be used as elements.</param>
    /// <param name="name">The exact name.</param>
    /// <param name="user">Where the name is used.</param>
    /// <param name="except">Definitions that do not count, since they are just being made.</param>
    public Definition? Find(string kind, string name, XObject user, IReadOnlyCollection<Definition>? except = null)
    {
        var folder = SourceFile.Of(user).Folder;
        return definitions.GetValueOrDefault((kind, name))?
            .Where(found => found.NearnessTo(folder) >= 0 && except?.Contains(found) != true)
            .MaxBy(found => found.NearnessTo(folder));
    }

    /// <summary>The data that can be loaded by a name, wherever it stands.</summary>
    public Definition? FindData(string name) => definitions.GetValueOrDefault(("data", name))?.Find(found => found.IsLoadable);

    public IEnumerable<string> NamesOf(string kind, XObject user)
    {
        var folder = SourceFile.Of(user).Folder;
        return definitions.Where(entry => entry.Key.Kind == kind && entry.Value.Any(found => found.NearnessTo(folder) >= 0)).Select(entry => entry.Key.Name);
    }

    private static (string Path, XDocument? Document, XmlException? Error) Read(string path)
    {
        try
        {
            return (path, XDocument.Load(path, LoadOptions.SetLineInfo), null);
        }
        catch (XmlException error)
        {
            return (path, null, error);
        }
    }

    private void Add(XDocument document, SourceFile file, ErrorList errors)
    {
        document.AddAnnotation(file);
        var root = document.Root!;
        foreach (var element in root.Name.LocalName == "sheet" ? root.Elements() : [root])
            Add(element, file, errors);
    }

    private void Add(XElement element, SourceFile file, ErrorList errors)
    {
        var kind = element.Name.LocalName;
        if (kind is not ("template" or "part" or "scene" or "data" or "animation" or "style" or "color" or "number"))
        {
            errors.Add(element, $"<{kind}> cannot stand here; a file holds a <template>, <part>, <scene>, <data>, <animation>, or a <sheet> of these and of <style>, <color>, <number>.");
            return;
        }

        if (element.Attribute("name")?.Value is not { Length: > 0 } name)
        {
            errors.Add(element, $"<{kind}> needs a name.");
            return;
        }

        if (kind == "animation")
        {
            AnimationMarkup.ToData(element);
            kind = "data";
        }

        var definition = new Definition(element, name, file.Folder);
        var key = (kind == "template" ? "part" : kind, name);
        if (!definitions.TryGetValue(key, out var same))
            definitions[key] = same = [];
        if (same.Find(other => other.Folder == definition.Folder || (other.IsLoadable && definition.IsLoadable)) is { } first)
            errors.Add(element, $"{name} is defined already, in {SourceFile.PlaceOf(first.Element)}.");
        else
            same.Add(definition);
    }
}
