using Engine;

namespace Brannock.AssetBundles;

/// <summary>The other form of manifest: an asset of a bundle, with a line for each bundle that holds its name, its hash and the names that it needs.</summary>
public sealed class AssetBundleManifest(string text)
{
    /// <summary>The asset's name.</summary>
    public const string AssetName = "AssetBundleManifest";

    private readonly string[][] lines = [.. text.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(line => line.Split(' '))];

    public string[] GetAllAssetBundles() => Array.ConvertAll(lines, line => line[0]);

    public Hash128 GetAssetBundleHash(string name) => Find(name) is [_, var hash, ..] && Hash128.TryParse(hash, out var value) ? value : default;

    public string[] GetDirectDependencies(string name) => Find(name) is [_, _, .. var names] ? names : [];

    private string[]? Find(string name) => Array.Find(lines, line => line[0] == name);
}
