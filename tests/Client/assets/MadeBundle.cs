namespace Client.Tests;

/// <summary>A bundle that holds one text.</summary>
/// <param name="Name">The full name, with its language if it has one.</param>
/// <param name="Text">What the asset says.</param>
/// <param name="Needs">The names of bundles of the same source; an unknown one gets an id that stands for none.</param>
internal sealed record MadeBundle(string Name, string Text, params string[] Needs)
{
    public string Source { get; init; } = "";

    /// <summary>The name of the text; the bundle's own unless said otherwise.</summary>
    public string Asset { get; init; } = Path.GetFileName(Name);

    /// <summary>The whole file, in place of one with the text.</summary>
    public byte[]? File { get; init; }

    /// <summary>Names of pictures that it holds too.</summary>
    public string[] Pictures { get; init; } = [];
}
