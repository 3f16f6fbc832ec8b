namespace Engine;

/// <summary>
/// A typeface for texts, taken from the fonts of the machine: the first of the named families that it has.
/// Characters that this family lacks come from whichever font has them, so Japanese always shows.
/// </summary>
public sealed class FontAsset(string name, params string[] families) : EngineObject
{
    /// <summary>What a text without a font of its own uses.</summary>
    public static FontAsset Default { get; set; } = new("Default");

    public string Name { get; } = name;

    /// <summary>The wanted font families, the best first.</summary>
    public IReadOnlyList<string> Families { get; } = families;
}
