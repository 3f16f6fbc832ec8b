using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Draws glyphs once for each size in pixels and keeps them in textures. When the textures are full, the one that has not been seen
/// for longest is emptied; <see cref="Version"/> then says that places found before are void.
/// </summary>
internal sealed class GlyphAtlas(Stage stage)
{
    public const float LargestSize = 256;

    /// <summary>Sizes, widths and places are told apart to a quarter of a pixel.</summary>
    public const int Steps = 4;

    private const int MostPages = 16;

    /// <summary>Free pixels around each glyph, half of them shown, so that smoothed edges are whole and neighbours never show.</summary>
    private const int Margin = 2;

    private readonly Dictionary<Key, AtlasGlyph> glyphs = [];
    private readonly List<GlyphPage> pages = [];

    public int Version { get; private set; }

    public long Frame => stage.Clock.FrameCount;

    /// <param name="glyph">What to draw.</param>
    /// <param name="size">The font size in quarters of a pixel.</param>
    /// <param name="outline">How far the letter is widened on all sides, in quarters of a pixel.</param>
    /// <param name="shift">How far it is moved to the right, in quarters of a pixel.</param>
    public AtlasGlyph Find(Glyph glyph, int size, int outline, int shift)
    {
        var key = new Key(glyph, size, outline, shift);
        if (!glyphs.TryGetValue(key, out var known))
            glyphs[key] = known = Draw(key);
        return known;
    }

    private unsafe AtlasGlyph Draw(in Key key)
    {
        using var font = key.Glyph.Face.MakeFont((float)key.Size / Steps);
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        using var widened = key.Outline > 0 ? Widen(font, key) : null;
        var bounds = widened?.Bounds ?? InkBounds(font, key.Glyph.Id);
        if (bounds.IsEmpty)
            return new AtlasGlyph(null, default, default, default, false);

        var shift = (float)key.Shift / Steps;
        var left = (int)MathF.Floor(bounds.Left + shift) - Margin;
        var top = (int)MathF.Floor(bounds.Top) - Margin;
        var width = (int)MathF.Ceiling(bounds.Right + shift) + Margin - left;
        var height = (int)MathF.Ceiling(bounds.Bottom) + Margin - top;
        var pixels = new byte[width * height * 4];
        fixed (byte* start = pixels)
        {
            using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), (nint)start, width * 4);
            surface.Canvas.Translate(shift - left, -top);
            if (widened is not null)
                surface.Canvas.DrawPath(widened, paint);
            else
                DrawGlyph(surface.Canvas, font, key.Glyph.Id, paint);
        }

        var page = PageFor(width, height, out var x, out var y);
        page.Texture.Update(x, y, width, height, pixels);
        page.Keys.Add(key);
        const float Edge = Margin / 2f;
        return new AtlasGlyph(
            page,
            new Rect(left + Edge, -top - height + Edge, width - 2 * Edge, height - 2 * Edge),
            new Vector2(x + Edge, y + Edge) / GlyphPage.Size,
            new Vector2(x + width - Edge, y + height - Edge) / GlyphPage.Size,
            HasColors(pixels));
    }

    private static SKPath? Widen(SKFont font, in Key key)
    {
        using var shape = font.GetGlyphPath(key.Glyph.Id);
        if (shape is null || shape.IsEmpty)
            return null;
        using var pen = new SKPaint
        {
            Style = SKPaintStyle.StrokeAndFill,
            StrokeWidth = 2f * key.Outline / Steps,
            StrokeJoin = SKStrokeJoin.Round,
        };
        return pen.GetFillPath(shape);
    }

    private static SKRect InkBounds(SKFont font, ushort id)
    {
        Span<SKRect> bounds = stackalloc SKRect[1];
        font.GetGlyphWidths([id], [], bounds, null);
        return bounds[0];
    }

    private static void DrawGlyph(SKCanvas canvas, SKFont font, ushort id, SKPaint paint)
    {
        using var builder = new SKTextBlobBuilder();
        builder.AddRun([id], font, SKPoint.Empty);
        using var text = builder.Build();
        canvas.DrawText(text, 0, 0, paint);
    }

    /// <summary>White ink has the same value in all four channels.</summary>
    private static bool HasColors(byte[] pixels)
    {
        foreach (var pixel in MemoryMarshal.Cast<byte, uint>(pixels))
        {
            if (pixel != (pixel & 255) * 0x01010101)
                return true;
        }

        return false;
    }

    private GlyphPage PageFor(int width, int height, out int x, out int y)
    {
        foreach (var page in pages)
        {
            if (page.TryTake(width, height, out x, out y))
                return page;
        }

        var free = pages.Count < MostPages ? null : LongestUnseen();
        if (free is null)
        {
            pages.Add(free = new GlyphPage($"Glyphs {pages.Count + 1}"));
        }
        else
        {
            foreach (var key in free.Keys)
                glyphs.Remove(key);
            free.Empty();
            Version++;
        }

        free.TryTake(width, height, out x, out y);
        return free;
    }

    /// <summary>A page that this frame shows must stay as it is.</summary>
    private GlyphPage? LongestUnseen()
    {
        GlyphPage? found = null;
        foreach (var page in pages)
        {
            if (page.LastSeen < Frame - 1 && (found is null || page.LastSeen < found.LastSeen))
                found = page;
        }

        return found;
    }

    internal readonly record struct Key(Glyph Glyph, int Size, int Outline, int Shift);
}
