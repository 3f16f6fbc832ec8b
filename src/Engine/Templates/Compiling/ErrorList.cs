using System.Xml.Linq;

namespace Engine;

/// <summary>Collects the mistakes that show as one definition is compiled, also in what it takes over from others.</summary>
internal sealed class ErrorList(XElement? definition = null)
{
    private readonly List<TemplateError> errors = [];
    private readonly Dictionary<TemplateError, TemplateError> uses = [];

    public IReadOnlyList<TemplateError> All => errors;

    /// <summary>The object that is being looked at, through which a mistake in another definition is traced to its use in this one.</summary>
    public Node? At { private get; set; }

    public void Add(XObject source, string message)
    {
        var error = new TemplateError(SourceFile.Of(source).Path, SourceFile.LineOf(source), message);
        Add(error);
        if (definition is null || IsHere(source))
            return;
        var user = At;
        while (user is not null && !IsHere(user.Source))
            user = user.Parent;
        if (user is not null)
            uses[error] = new TemplateError(SourceFile.Of(user.Source).Path, SourceFile.LineOf(user.Source), $"{message} It comes from {SourceFile.PlaceOf(source)}.");
    }

    public void Add(string file, int line, string message) => Add(new TemplateError(file, line, message));

    /// <summary>The mistakes with their final places: what a definition does not find wrong in itself is wrong with its use.</summary>
    /// <param name="own">All that definitions have found in themselves.</param>
    public IEnumerable<TemplateError> Placed(IReadOnlySet<TemplateError> own) => errors.Select(error => own.Contains(error) ? error : uses.GetValueOrDefault(error, error));

    /// <summary>Those that stand in the definition itself.</summary>
    public IEnumerable<TemplateError> Own => errors.Where(error => !uses.ContainsKey(error));

    private void Add(TemplateError error)
    {
        if (!errors.Contains(error))
            errors.Add(error);
    }

    private bool IsHere(XObject source) => (source as XElement ?? source.Parent)!.AncestorsAndSelf().Contains(definition);
}
