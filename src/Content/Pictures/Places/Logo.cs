using SkiaSharp;

namespace Content.Pictures.Places;

/// <summary>The game's sign, a star folded from nine leaves in the colours of the elements, and its name.</summary>
internal static class Logo
{
    public const int Width = 640;
    public const int Height = 480;

    public const int Leaves = 9;

    private static readonly SKColor[] colors = [Palette.Gold, Palette.Of(Element.Fire), Palette.Of(Element.Dark), Palette.Of(Element.Water), Palette.Jade];

    public static void Draw(SKCanvas canvas)
    {
        DrawStar(canvas, Width / 2f, 170, 160);
        for (var shadow = 1; shadow >= 0; shadow--)
            Letters.Draw(canvas, "NINEFOLD", Width / 2f, 412 + shadow * 5, 62, shadow == 1 ? Palette.Night.Fade(0.8f) : Palette.Snow, 11);
    }

    private static void DrawStar(SKCanvas canvas, float x, float y, float radius)
    {
        canvas.Glow(x, y, radius * 1.06f, Palette.Gold.Fade(0.35f));
        DrawLeaves(canvas, x, y, radius);
    }

    /// <summary>The star without its light.</summary>
    public static void DrawLeaves(SKCanvas canvas, float x, float y, float radius)
    {
        for (var i = 0; i < Leaves; i++)
            DrawLeaf(canvas, i, x, y, radius);
    }

    /// <summary>The light that runs out from the star, two rays for a leaf.</summary>
    public static void DrawRays(SKCanvas canvas, float x, float y, float radius, float turn, float strength)
    {
        using var light = SKShader.CreateRadialGradient(new SKPoint(x, y), radius, [Palette.Gold.Fade(strength), Palette.Gold.WithAlpha(0)], SKShaderTileMode.Clamp);
        for (var i = 0; i < Leaves * 2; i++)
        {
            var angle = (i + turn) * MathF.Tau / (Leaves * 2);
            using var ray = Drawing.Polygon(new(x, y), At(angle - 0.05f), At(angle + 0.05f));
            canvas.Fill(ray, light);
        }

        SKPoint At(float angle) => new(x + MathF.Sin(angle) * radius, y - MathF.Cos(angle) * radius);
    }

    /// <param name="canvas">Where to draw.</param>
    /// <param name="i">Which leaf, from the upper one on.</param>
    /// <param name="x">The middle of the star.</param>
    /// <param name="y">The middle of the star.</param>
    /// <param name="radius">Of the star.</param>
    public static void DrawLeaf(SKCanvas canvas, int i, float x, float y, float radius)
    {
        // The colours run from the upper leaf to the lower ones on both sides.
        var way = (1 - MathF.Abs(i - Leaves / 2f) / (Leaves / 2f)) * (colors.Length - 1);
        var index = Math.Min((int)way, colors.Length - 2);
        var color = Tint.Mix(colors[index], colors[index + 1], way - index);
        var angle = i * MathF.Tau / Leaves;
        var (tip, left, right, inner) = (At(angle, 1), At(angle - MathF.PI / Leaves, 0.56f), At(angle + MathF.PI / Leaves, 0.56f), At(angle, 0.2f));
        using var lit = Drawing.Polygon(tip, right, inner);
        using var shaded = Drawing.Polygon(tip, left, inner);
        using var fold = Drawing.Polygon(new(x, y), left, inner, right);
        canvas.Fill(fold, color.Darker(0.45f));
        canvas.Fill(shaded, color.Darker(0.2f));
        canvas.Fill(lit, color.Lighter(0.3f));

        SKPoint At(float angle, float distance) => new(x + MathF.Sin(angle) * radius * distance, y - MathF.Cos(angle) * radius * distance);
    }
}
