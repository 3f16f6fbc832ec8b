namespace Engine;

/// <summary>One row of a page.</summary>
/// <param name="Kind">How it looks.</param>
/// <param name="Text">What it says; for a picture, what it shows.</param>
/// <param name="Address">Where a link leads, or where a picture comes from.</param>
public sealed record PageBlock(PageBlockKind Kind, string Text, Uri? Address = null);
