namespace Content.Building;

/// <summary>What a step has made.</summary>
/// <param name="Key">Changes with whatever the files are made from.</param>
/// <param name="Files">Their paths in the content folder.</param>
internal sealed record Made(string Key, string[] Files);
