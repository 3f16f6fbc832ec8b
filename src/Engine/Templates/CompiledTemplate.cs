namespace Engine;

/// <summary>A template as bundles store it.</summary>
/// <param name="Name">The name by which it is loaded.</param>
/// <param name="Kind">What it becomes.</param>
/// <param name="Data">What <see cref="TemplateLoader.Load"/> reads.</param>
/// <param name="References">The names of all assets and templates that it asks for.</param>
public sealed record CompiledTemplate(string Name, TemplateKind Kind, byte[] Data, IReadOnlyList<string> References)
{
    /// <summary>The folder of its source, with slashes; "" for the outermost.</summary>
    public string Folder { get; init; } = "";

    /// <summary>The file and line of its source.</summary>
    public string Place { get; init; } = "";

    /// <summary>The groups that it joins.</summary>
    public IReadOnlyList<string> Groups { get; init; } = [];

    /// <summary>The classes of the components on its root, if it is an object without mistakes.</summary>
    public IReadOnlyList<Type> Components { get; init; } = [];
}
