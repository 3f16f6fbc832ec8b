using System.Collections.Concurrent;
using Engine;

namespace Content.Building;

/// <summary>Where a step puts its files.</summary>
internal sealed class Output(ContentFolder folder)
{
    private readonly ConcurrentBag<string> files = [];

    public string[] Written => [.. files.Order(StringComparer.Ordinal)];

    /// <param name="path">In the content folder, with slashes.</param>
    /// <param name="content">The whole file.</param>
    public void Write(string path, byte[] content)
    {
        files.Add(path);
        Files.Write(folder.PathOf(path), content);
    }

    public void WriteBundle(string name, BundleWriter assets, string? source = null) => Write(ContentFolder.BundlePath(name, source), assets.ToArray());
}
