/*
 * Wraps the recurring SkiaSharp steps of building paths, filling, stroking and shading, so that
 * recipes need no paint objects for plain shapes. The canvas helpers make and dispose a paint per
 * call and leave the canvas's clip and transform alone. Paths, shaders and images that are
 * returned belong to the caller, who disposes them.
 */
using SkiaSharp;

namespace Content.Pictures;

/// <summary>Short words for what every recipe does.</summary>
internal static class Drawing
{
    public static SKPath Polygon(params ReadOnlySpan<SKPoint> corners)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(corners, true);
        return builder.Detach();
    }

    /// <summary>
    /// ParseSvgPathData answers null for text it can't read; throwing here names the bad text at
    /// once.
    /// </summary>
    public static SKPath Path(string data) => SKPath.ParseSvgPathData(data) ?? throw new FormatException($"This is no path: {data}");

    public static void Fill(this SKCanvas canvas, SKPath path, SKColor color)
    {
        using var paint = new SKPaint { Color = color, IsAntialias = true };
        canvas.DrawPath(path, paint);
    }

    /// <summary>
    /// Disposes its paint but not the shader, which stays with the caller.
    /// </summary>
    public static void Fill(this SKCanvas canvas, SKPath path, SKShader shader)
    {
        using var paint = new SKPaint { Shader = shader, IsAntialias = true };
        canvas.DrawPath(path, paint);
    }

    /// <summary>A flat piece of paper between its corners.</summary>
    public static void Facet(this SKCanvas canvas, SKColor color, params ReadOnlySpan<SKPoint> corners)
    {
        using var shape = Polygon(corners);
        canvas.Fill(shape, color);
    }

    /// <summary>Draws along a path, with round ends and corners.</summary>
    public static void Line(this SKCanvas canvas, SKPath path, SKColor color, float width)
    {
        using var paint = new SKPaint
        {
            Color = color,
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = width,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.DrawPath(path, paint);
    }

    /// <summary>
    /// A lineWidth of 0 or less fills the disc; anything above strokes its outline, half of the
    /// width falling outside the radius.
    /// </summary>
    public static void Circle(this SKCanvas canvas, float x, float y, float radius, SKColor color, float lineWidth = 0)
    {
        using var paint = new SKPaint
        {
            Color = color,
            IsAntialias = true,
            Style = lineWidth > 0 ? SKPaintStyle.Stroke : SKPaintStyle.Fill,
            StrokeWidth = lineWidth,
        };
        canvas.DrawCircle(x, y, radius, paint);
    }

    /// <summary>Adds light that fades towards its edge.</summary>
    public static void Glow(this SKCanvas canvas, float x, float y, float radius, SKColor color)
    {
        // Screen can brighten what lies beneath but not darken it. The last stop has zero alpha,
        // so the disc ends without a visible edge.
        using var paint = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(new SKPoint(x, y), radius, [color, color.Fade(0.45f), color.WithAlpha(0)], [0, 0.4f, 1], SKShaderTileMode.Clamp),
            BlendMode = SKBlendMode.Screen,
        };
        canvas.DrawCircle(x, y, radius, paint);
    }

    /// <summary>Colours from one height to another, evenly spread.</summary>
    public static SKShader Downwards(float top, float bottom, params SKColor[] colors) =>
        SKShader.CreateLinearGradient(new SKPoint(0, top), new SKPoint(0, bottom), colors, SKShaderTileMode.Clamp);

    /// <summary>Draws once, to a picture of its own.</summary>
    public static SKImage Draw(int width, int height, Action<SKCanvas> draw, bool isOpaque = false)
    {
        // An opaque picture gets a format without alpha; the other one starts out transparent.
        using var surface = SKSurface.Create(isOpaque
            ? new SKImageInfo(width, height, SKColorType.Rgb888x, SKAlphaType.Opaque)
            : new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        draw(surface.Canvas);
        // The snapshot stays valid after the surface is disposed.
        return surface.Snapshot();
    }
}
