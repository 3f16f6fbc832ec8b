namespace Engine;

/// <summary>A mistake in a template's source.</summary>
public sealed record TemplateError(string File, int Line, string Message)
{
    public override string ToString() => $"{File}({Line}): error: {Message}";
}
