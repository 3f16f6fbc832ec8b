using System.Xml.Linq;

namespace Engine;

/// <summary>Collects the mistakes of one template.</summary>
internal sealed class ErrorList
{
    private readonly List<TemplateError> errors = [];

    public IReadOnlyList<TemplateError> All => errors;

    public void Add(XObject source, string message) => Add(SourceFile.Of(source).Path, SourceFile.LineOf(source), message);

    public void Add(string file, int line, string message)
    {
        var error = new TemplateError(file, line, message);
        if (!errors.Contains(error))
            errors.Add(error);
    }
}
