using SkiaSharp;

namespace Content.Pictures;

/// <summary>A picture of a bundle that is still to be drawn. The game gets it as a texture and as a sprite.</summary>
internal sealed record NamedPicture(string Name, Func<byte[]> Draw)
{
    /// <inheritdoc cref="PictureFile.Photo"/>
    public static NamedPicture Photo(string name, int width, int height, Action<SKCanvas> draw) => new(name, () => PictureFile.Photo(width, height, draw));

    /// <inheritdoc cref="PictureFile.Exact"/>
    public static NamedPicture Exact(string name, int width, int height, Action<SKCanvas> draw) => new(name, () => PictureFile.Exact(width, height, draw));
}
