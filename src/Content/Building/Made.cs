using Engine;

namespace Content.Building;

/// <summary>What a step has made.</summary>
/// <param name="Key">Changes with whatever the step names as its sources.</param>
/// <param name="Files">Their paths in the content folder.</param>
/// <param name="Bundles">Those of the files that are bundles, by their paths.</param>
internal sealed record Made(string Key, string[] Files, Dictionary<string, MadeBundle> Bundles)
{
    /// <summary>The sources that the step has found by itself, see <see cref="Sources.ReadLines"/>.</summary>
    public Dictionary<string, string> Read { get; init; } = [];

    public bool IsRight(string key) => Key == key && Read.All(file => Sources.IsAsRead(file.Key, file.Value));
}

/// <param name="Info">For the manifest.</param>
/// <param name="Assets">The names in it, by the classes that they are loaded as.</param>
/// <param name="Needs">The names that it asks for and does not have.</param>
internal sealed record MadeBundle(BundleInfo Info, Dictionary<string, string[]> Assets, string[] Needs);
