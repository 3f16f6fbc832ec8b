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
    private const float EarSize = 0.17f;

    // The print stays faint: cards and marks must stand out on it.
    private const float PrintStrength = 0.16f;
    private const float PrintLine = 0.022f;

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
                DrawTile(canvas, isOwn ? tile : new SKRect(tile.Left, tile.Bottom, tile.Right, tile.Top), color.Darker(row * 0.05f + (row + column) % 2 * 0.08f), isOwn);
            }
        }

        DrawCreases(canvas, isOwn);
        DrawGrain(canvas);
    }

    /// <summary>Each row is a pleat: bright on its far ridge, and in the shade of the next one at its near edge.</summary>
    private static void DrawCreases(SKCanvas canvas, bool isOwn)
    {
        for (var row = 0; row < 3; row++)
        {
            var (inner, outer) = (FirstRow + row * TileDepth, FirstRow + (row + 1) * TileDepth);
            using var shading = Drawing.Downwards(
                isOwn ? inner : outer, isOwn ? outer : inner, SKColors.White.Fade(0.2f), SKColors.White.Fade(0), Palette.Night.Fade(0.04f), Palette.Night.Fade(0.24f));
            using var paint = new SKPaint { Shader = shading };
            canvas.DrawRect(new SKRect(-Side, inner, Side, outer), paint);
        }
    }

    private static void DrawGrain(SKCanvas canvas)
    {
        var dice = new Random(9);
        using var paint = new SKPaint { IsAntialias = true, StrokeWidth = 0.008f, BlendMode = SKBlendMode.SrcATop };
        for (var i = 0; i < 2600; i++)
        {
            var from = new SKPoint((dice.NextSingle() * 2 - 1) * Side, dice.NextSingle() * Back);
            paint.Color = (i % 3 == 0 ? Palette.Night : SKColors.White).Fade(0.1f);
            canvas.DrawLine(from, from + new SKPoint((dice.NextSingle() - 0.5f) * 0.2f, (dice.NextSingle() - 0.5f) * 0.12f), paint);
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

    /// <summary>A printed sheet with two corners folded over. Its top is the edge that lies farther from the player.</summary>
    private static void DrawTile(SKCanvas canvas, SKRect tile, SKColor color, bool isOwn)
    {
        SKPoint[] corners = [new(tile.Left, tile.Top), new(tile.Right, tile.Top), new(tile.Right, tile.Bottom), new(tile.Left, tile.Bottom)];
        using var outline = Drawing.Polygon(corners);
        canvas.Line(outline, Palette.Night.Fade(0.25f), 0.03f);
        canvas.Fill(outline, color);

        canvas.Save();
        canvas.ClipPath(outline, antialias: true);
        if (isOwn)
            DrawWaves(canvas, tile.Standardized, color);
        else
            DrawLattice(canvas, tile.Standardized, color);
        canvas.Restore();

        var middle = new SKPoint(tile.MidX, tile.MidY);
        SKColor[] flaps = [SKColors.White.Fade(0.1f), SKColors.White.Fade(0.03f), Palette.Night.Fade(0.08f), Palette.Night.Fade(0.04f)];
        for (var i = 0; i < corners.Length; i++)
            canvas.Facet(flaps[i], corners[i], corners[(i + 1) % corners.Length], middle);
        DrawEar(canvas, corners[1], -EarSize, MathF.CopySign(EarSize, tile.Height));
        DrawEar(canvas, corners[3], EarSize, -MathF.CopySign(EarSize, tile.Height));
    }

    /// <summary>A corner that shows the paper's gilt back.</summary>
    private static void DrawEar(SKCanvas canvas, SKPoint corner, float across, float down)
    {
        SKPoint one = corner + new SKPoint(across, 0), other = corner + new SKPoint(0, down), tip = corner + new SKPoint(across, down);
        var outside = new SKPoint(-MathF.CopySign(Gap, across), -MathF.CopySign(Gap, down));
        canvas.Facet(sheet[7], one + outside with { X = 0 }, corner + outside, other + outside with { Y = 0 }, other, one);
        canvas.Facet(Palette.Night.Fade(0.3f), one, other, tip + new SKPoint(across * 0.16f, down * 0.22f));
        canvas.Facet(Palette.Gold.Lighter(0.25f), one, other, tip);
    }

    /// <summary>The print of the own side: rows of waves, each over the one behind it.</summary>
    private static void DrawWaves(SKCanvas canvas, SKRect area, SKColor color)
    {
        var radius = area.Width / 6;
        for (var row = 0; row * radius / 2 < area.Height + radius; row++)
        {
            var y = area.Top + row * radius / 2;
            for (var x = area.Left + row % 2 * radius; x < area.Right + radius; x += radius * 2)
            {
                canvas.Circle(x, y, radius, color);
                for (var ring = 1; ring <= 3; ring++)
                    canvas.Circle(x, y, radius * ring / 3, color.Lighter(PrintStrength), PrintLine);
            }
        }
    }

    /// <summary>The print of the other side: diamonds within diamonds.</summary>
    private static void DrawLattice(SKCanvas canvas, SKRect area, SKColor color)
    {
        var (across, down) = (area.Width / 6, area.Height / 4);
        for (var row = 0; row <= 4; row++)
        {
            for (var column = row % 2; column <= 6; column += 2)
            {
                var (x, y) = (area.Left + column * across, area.Top + row * down);
                foreach (var size in (float[])[1, 0.6f, 0.2f])
                {
                    using var diamond = Drawing.Polygon(new(x - across * size, y), new(x, y - down * size), new(x + across * size, y), new(x, y + down * size));
                    canvas.Line(diamond, color.Lighter(PrintStrength), PrintLine);
                }
            }
        }
    }
}
