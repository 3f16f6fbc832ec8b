using System.Xml.Linq;

namespace Engine;

/// <summary>Collects the mistakes that show as one definition is compiled, also in what it takes over from others.</summary>
internal sealed class ErrorList(XElement? definition = null)
{
    private readonly List<(TemplateError Error, TemplateError? Use)> found = [];

    /// <summary>Each where this definition has it or uses it.</summary>
    public IReadOnlyList<TemplateError> All => [.. found.Select(mistake => mistake.Use ?? mistake.Error)];

    /// <summary>Those that have nothing to do with a use of other definitions.</summary>
    public IEnumerable<TemplateError> Own => found.Where(mistake => mistake.Use is null).Select(mistake => mistake.Error);

    /// <summary>The object that is being looked at. Through it a mistake in another definition is traced to its use in this one.</summary>
    public Node? At { private get; set; }

    public void Add(XObject source, string message) =>
        Add(new TemplateError(SourceFile.Of(source).Path, SourceFile.LineOf(source), message), FindUse(source) is { } use
            ? new TemplateError(SourceFile.Of(use).Path, SourceFile.LineOf(use), $"{message} It comes from {SourceFile.PlaceOf(source)}.")
            : null);

    public void Add(string file, int line, string message) => Add(new TemplateError(file, line, message), null);

    /// <summary>The mistakes with their final places: what a definition does not find wrong in itself is wrong with its use.</summary>
    /// <param name="own">All that definitions have found in themselves.</param>
    public IEnumerable<TemplateError> Placed(IReadOnlySet<TemplateError> own) => found.Select(mistake => mistake.Use is null || own.Contains(mistake.Error) ? mistake.Error : mistake.Use);

    private void Add(TemplateError error, TemplateError? use)
    {
        if (!found.Contains((error, use)))
            found.Add((error, use));
    }

    private XElement? FindUse(XObject source)
    {
        if (definition is null || IsHere(source))
            return null;
        var user = At;
        while (user is not null && !IsHere(user.Source))
            user = user.Parent;
        return user?.Source;
    }

    private bool IsHere(XObject source) => (source as XElement ?? source.Parent)!.AncestorsAndSelf().Contains(definition);
}
