using System.Numerics;
using SkiaSharp;

namespace Content.Pictures.Interface;

/// <summary>A picture for screens. It is drawn in units, with <see cref="Density"/> pixels for each.</summary>
/// <param name="Border">The edges that keep their size when it is stretched: left, bottom, right, top.</param>
internal sealed record SpriteRecipe(string Name, int Width, int Height, Vector4 Border, Action<SKCanvas> Draw)
{
    public const int Density = 2;

    public SpriteRecipe(string name, int size, Action<SKCanvas> draw)
        : this(name, size, size, Vector4.Zero, draw)
    {
    }
}
