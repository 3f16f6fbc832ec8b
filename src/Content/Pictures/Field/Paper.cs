using Content.Pictures.Cards;
using SkiaSharp;

namespace Content.Pictures.Field;

/// <summary>One half of the field: a sheet folded into nine tiles. It is drawn in the units of the 3D view, with the middle line at y = 0.</summary>
internal static class Paper
{
    public const int Width = 1152;
    public const int Height = 756;

    private const float Density = 180;

    // As the tiles stand in the field's template.
    private const float TileWidth = 1.96f;
    private const float TileDepth = 1.16f;
    private const float FirstRow = 0.12f;

    private const float Side = TileWidth * 1.5f + 0.06f;
    private const float Back = FirstRow + TileDepth * 3 + 0.06f;
    private const float Gap = 0.035f;

    private static readonly Ramp sheet = new(SKColor.Parse("#6e6258"), SKColor.Parse("#d9cdb4"), SKColor.Parse("#fffaea"));

    /// <param name="canvas">Where to draw.</param>
    /// <param name="color">Of the player's tiles.</param>
    /// <param name="isOwn">Whether it is the near half, whose folded edge is seen.</param>
    public static void Draw(SKCanvas canvas, SKColor color, bool isOwn)
    {
        canvas.Translate(Width / 2f, isOwn ? 0 : Height);
        canvas.Scale(Density, isOwn ? Density : -Density);
        DrawShadow(canvas, isOwn ? Back + 0.3f : Back);
        if (isOwn)
            DrawPleats(canvas);
        canvas.Facet(sheet[7], new(-Side, 0), new(Side, 0), new(Side, Back), new(-Side, Back));
        DrawBorder(canvas, color);
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                var tile = SKRect.Create((column - 1.5f) * TileWidth, FirstRow + row * TileDepth, TileWidth, TileDepth);
                tile.Inflate(-Gap, -Gap);
                DrawTile(canvas, isOwn ? tile : new SKRect(tile.Left, tile.Bottom, tile.Right, tile.Top), color.Darker(row * 0.1f + (row + column) % 2 * 0.07f));
            }
        }
    }

    private static void DrawShadow(SKCanvas canvas, float back)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 0.07f);
        using var paint = new SKPaint { Color = Palette.Night.Fade(0.6f), MaskFilter = blur };
        canvas.DrawRect(new SKRect(-Side - 0.04f, -1, Side + 0.04f, back), paint);
    }

    /// <summary>The sheet stands on a fan of folds.</summary>
    private static void DrawPleats(SKCanvas canvas)
    {
        const int Count = 18;
        const float Step = Side * 2 / Count;
        canvas.Facet(sheet[1], new(-Side, Back - 0.1f), new(Side, Back - 0.1f), new(Side, Back + 0.1f), new(-Side, Back + 0.1f));
        for (var i = 0; i < Count; i++)
        {
            var left = -Side + i * Step;
            SKPoint top = new(left + Step / 2, Back), tip = new(left + Step / 2, Back + 0.22f);
            canvas.Facet(sheet[2.4f], new(left, Back), top, tip, new(left, Back + 0.1f));
            canvas.Facet(sheet[4.4f], top, new(left + Step, Back), new(left + Step, Back + 0.1f), tip);
        }
    }

    /// <summary>Teeth along the middle line, which point at the other player.</summary>
    private static void DrawBorder(SKCanvas canvas, SKColor color)
    {
        const int Count = 30;
        const float Step = Side * 2 / Count;
        for (var i = 0; i < Count; i++)
        {
            var left = -Side + i * Step;
            canvas.Facet(Tint.Mix(Palette.Gold, color, 0.15f).Darker(i % 2 * 0.15f), new(left, FirstRow - 0.01f), new(left + Step, FirstRow - 0.01f), new(left + Step / 2, 0));
        }
    }

    /// <summary>Four flaps folded to the middle, lit from the upper right, and a diamond where they meet.</summary>
    private static void DrawTile(SKCanvas canvas, SKRect tile, SKColor color)
    {
        SKPoint[] corners = [new(tile.Left, tile.Top), new(tile.Right, tile.Top), new(tile.Right, tile.Bottom), new(tile.Left, tile.Bottom)];
        SKColor[] flaps = [color.Lighter(0.1f), color.Lighter(0.03f), color.Darker(0.17f), color.Darker(0.08f)];
        var middle = new SKPoint(tile.MidX, tile.MidY);
        using var outline = Drawing.Polygon(corners);
        canvas.Fill(outline, color);
        for (var i = 0; i < corners.Length; i++)
        {
            var (from, to) = (corners[i], corners[(i + 1) % corners.Length]);
            var edge = Between(from, to, 0.5f);
            using var flap = Drawing.Polygon(from, to, middle);
            using var light = SKShader.CreateLinearGradient(edge, middle, [flaps[i].Lighter(0.04f), flaps[i].Darker(0.08f)], SKShaderTileMode.Clamp);
            canvas.Fill(flap, light);
            canvas.Line(flap, color.Lighter(0.4f).Fade(0.25f), 0.008f);
            var next = Between(to, corners[(i + 2) % corners.Length], 0.5f);
            canvas.Facet(flaps[(i + 2) % flaps.Length].Lighter(0.22f), middle, Between(middle, edge, i % 2 == 0 ? 0.3f : 0.18f), Between(middle, next, i % 2 == 0 ? 0.18f : 0.3f));
        }

        canvas.Line(outline, color.Darker(0.5f), 0.014f);
    }

    private static SKPoint Between(SKPoint from, SKPoint to, float way) => new(float.Lerp(from.X, to.X, way), float.Lerp(from.Y, to.Y, way));
}
