using System.Globalization;
using System.Numerics;
using Engine;

namespace Desktop;

/// <summary>A place for templates without the game around them: all content is open at once, straight from its folder.</summary>
internal static class Workbench
{
    /// <param name="content">The content folder.</param>
    /// <returns>An empty canvas with a camera before it.</returns>
    public static SceneObject Open(string content)
    {
        var newest = Directory.GetDirectories(Path.Combine(content, "bundles"))
            .MaxBy(folder => int.TryParse(Path.GetFileName(folder), CultureInfo.InvariantCulture, out var number) ? number : 0)!;
        foreach (var file in Directory.GetFiles(Path.Combine(newest, "Android")).Where(file => !file.EndsWith("_manifest", StringComparison.Ordinal)).Order(StringComparer.Ordinal))
            Bundle.FromFile(Path.GetFileName(file), file);

        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -10);
        camera.Layers = [Layers.Default];
        var canvas = new SceneObject("Canvas");
        canvas.AddComponent<Canvas>();
        return canvas;
    }
}
