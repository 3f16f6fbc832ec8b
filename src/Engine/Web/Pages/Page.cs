namespace Engine;

/// <summary>A web page as plain rows.</summary>
public sealed record Page(string Title, IReadOnlyList<PageBlock> Blocks);
