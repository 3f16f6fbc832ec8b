using System.Collections.Concurrent;
using Engine;

namespace Content.Building;

/// <summary>Where a step puts its files.</summary>
internal sealed class Output(ContentFolder folder)
{
    private readonly ConcurrentBag<string> files = [];
    private readonly ConcurrentDictionary<string, MadeBundle> bundles = [];

    public Made ToMade(string key) => new(key, [.. files.Order(StringComparer.Ordinal)], bundles.ToDictionary());

    /// <param name="path">In the content folder, with slashes.</param>
    /// <param name="content">The whole file.</param>
    public void Write(string path, byte[] content)
    {
        files.Add(path);
        Files.Write(folder.PathOf(path), content);
    }

    /// <param name="name">The bundle's name in lower case.</param>
    /// <param name="writer">Its assets.</param>
    /// <param name="source">The source that it belongs to; the platform's own unless one is named.</param>
    public void WriteBundle(string name, BundleWriter writer, string source = Manifests.Platform)
    {
        var file = writer.ToArray();
        var path = Manifests.PathOf(source, name);
        Write(path, file);
        var assets = writer.Assets.ToList();
        bundles[path] = new MadeBundle(
            BundleInfo.Of(file),
            assets.GroupBy(asset => AssetLoaders.Find(asset.Kind)!.AssetType.Name, asset => asset.Name).ToDictionary(kind => kind.Key, names => names.ToArray()),
            [.. assets.SelectMany(asset => asset.References).Except(assets.Select(asset => asset.Name)).Order(StringComparer.Ordinal)]);
    }
}
