/*
 * Lists the battlefield's small sprites, each a name and size with a method that draws it in fixed
 * coordinates for that size. Tiles and rows share DrawLight, and the three card backs share
 * DrawBack; the other sprites have a method of their own. Shapes are mostly built from flat facets
 * in slightly different greys, so the folds still show after white has been tinted.
 */
using System.Numerics;
using Content.Pictures.Interface;
using SkiaSharp;

namespace Content.Pictures.Field;

/// <summary>The small pictures on the field. What is white takes its colour from the template.</summary>
internal sealed class FieldParts : ISpriteSet
{
    public string[] Sources => ["Pictures/Field/FieldParts.cs"];

    public IEnumerable<SpriteRecipe> Sprites =>
    [
        new("field/tile", 196, 116, Vector4.Zero, canvas => DrawLight(canvas, new SKRect(8, 8, 188, 108))),
        new("field/row", 400, 80, Vector4.Zero, canvas => DrawLight(canvas, new SKRect(5, 5, 395, 75))),
        new("field/corners", 196, 116, Vector4.Zero, DrawCorners),
        new("field/beam", 64, DrawBeam),
        new("field/plate", 112, 92, Vector4.Zero, DrawPlate),
        new("field/back", 100, 140, Vector4.Zero, canvas => DrawBack(canvas, "cards", Palette.Haze)),
        new("field/veil", 100, 140, Vector4.Zero, canvas => DrawBack(canvas, null, Palette.Haze)),
        new("field/shield_back", 100, 140, Vector4.Zero, canvas => DrawBack(canvas, "shield", Palette.Gold)),
        new("field/pointer", 48, DrawPointer),
        new("field/scrap", 32, DrawScrap),
        new("field/banner", 360, 52, Vector4.Zero, DrawBanner),
        new("field/dart", 64, DrawDart),
        new("field/petal", 32, DrawPetal),
        new("field/crack", 100, 140, Vector4.Zero, DrawCrack),
        new("field/rush", 360, 120, Vector4.Zero, DrawRush),
    ];

    /// <summary>A bright line that shines inwards.</summary>
    private static void DrawLight(SKCanvas canvas, SKRect area)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, area.Left / 2.5f);
        using var glow = new SKPaint { Color = SKColors.White.Fade(0.7f), MaskFilter = blur, IsStroke = true, StrokeWidth = area.Left * 1.2f };
        using var inside = new SKPaint { Color = SKColors.White.Fade(0.26f) };
        using var line = new SKPaint { Color = SKColors.White, IsAntialias = true, IsStroke = true, StrokeWidth = area.Left / 2 };
        // The order matters: the faint filling goes first and the sharp line last, so that the
        // glow doesn't soften it.
        foreach (var paint in (SKPaint[])[inside, glow, line])
            canvas.DrawRoundRect(area, 4, 4, paint);
    }

    private static void DrawCorners(SKCanvas canvas)
    {
        using var corners = Drawing.Path("M6 36 V6 H42 M154 6 H190 V36 M190 80 V110 H154 M42 110 H6 V80");
        // The dark stroke is 5 wider than the white one over it, which leaves a rim of 2.5 on both
        // sides.
        canvas.Line(corners, Palette.Night.Fade(0.75f), 12);
        canvas.Line(corners, SKColors.White, 7);
    }

    /// <summary>Light that rises from the ground.</summary>
    private static void DrawBeam(SKCanvas canvas)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 3);
        // The middle stop is 0.35 rather than half, so the light stays weak in the upper part and
        // gathers near the ground.
        using var fading = Drawing.Downwards(2, 58, SKColors.White.WithAlpha(0), SKColors.White.Fade(0.35f), SKColors.White);
        using var paint = new SKPaint { Shader = fading, MaskFilter = blur };
        canvas.DrawRect(7, 2, 50, 55, paint);
    }

    /// <summary>The slip that carries a unit's numbers; one corner is folded over.</summary>
    private static void DrawPlate(SKCanvas canvas)
    {
        using var slip = Drawing.Path("M1 1 H100 L111 12 V86 Q111 91 106 91 H1 Z");
        using var colors = Drawing.Downwards(0, 92, new SKColor(170, 170, 176), new SKColor(84, 84, 96));
        canvas.Fill(slip, colors);
        canvas.Line(slip, SKColors.White, 1.4f);
        // Fills the triangle beside the slanted cut from (100, 1) to (111, 12), which makes the
        // cut look like a folded flap.
        canvas.Facet(SKColors.White, new(100, 1), new(111, 12), new(100, 12));
    }

    /// <summary>
    /// Without an icon the back ends after its metal rim, with no disc in the middle.
    /// </summary>
    private static void DrawBack(SKCanvas canvas, string? icon, SKColor metal)
    {
        using var card = Surfaces.Rounded(2, 100, 140, 7);
        canvas.Save();
        // The flaps reach into the square corners, so the clip trims them to the rounded card.
        canvas.ClipPath(card, antialias: true);
        SKPoint[] corners = [new(0, 0), new(100, 0), new(100, 140), new(0, 140)];
        SKColor[] flaps = [Palette.Edge, Palette.Steel.Lighter(0.06f), Palette.Slate, Palette.Steel];
        canvas.Fill(card, Palette.Steel);
        // Each flap joins two neighbouring corners to the middle at (50, 70); the remainder pairs
        // the last corner with the first.
        for (var i = 0; i < corners.Length; i++)
            canvas.Facet(flaps[i], corners[i], corners[(i + 1) % corners.Length], new(50, 70));
        // The rim is stroked without the clip, which would cut away its outer half.
        canvas.Restore();
        canvas.Line(card, metal, 3);
        if (icon is null)
            return;
        canvas.Circle(50, 70, 31, Palette.Ink);
        canvas.Circle(50, 70, 31, metal, 2);
        Icons.Draw(canvas, icon, 29, 49, 42, metal);
    }

    /// <summary>An arrowhead of two folds, pointing down.</summary>
    private static void DrawPointer(SKCanvas canvas)
    {
        using var outline = Drawing.Polygon(new(4, 5), new(24, 14), new(44, 5), new(24, 44));
        // The stroke goes under the fill, so its outer 2.5 remains as a dark edge.
        canvas.Line(outline, Palette.Night, 5);
        canvas.Fill(outline, SKColors.White);
        canvas.Facet(new SKColor(196, 196, 206), new(4, 5), new(24, 14), new(24, 44));
    }

    private static void DrawScrap(SKCanvas canvas)
    {
        canvas.Facet(SKColors.White, new(3, 8), new(29, 3), new(14, 29));
        canvas.Facet(new SKColor(190, 190, 200), new(29, 3), new(25, 22), new(14, 29));
    }

    /// <summary>A strip of slanted pleats.</summary>
    private static void DrawBanner(SKCanvas canvas)
    {
        canvas.Clear(SKColors.White);
        // Pleats are 22 wide and 44 apart. They lean 18 to the left at the bottom, so one that
        // starts past the right edge at 360 could still show below; hence the limit of 380.
        for (var x = -10; x < 380; x += 44)
            canvas.Facet(new SKColor(222, 222, 230), new(x, 0), new(x + 22, 0), new(x + 4, 52), new(x - 18, 52));
    }

    /// <summary>A paper plane from above, pointing up.</summary>
    private static void DrawDart(SKCanvas canvas)
    {
        using var outline = Drawing.Polygon(new(32, 3), new(54, 57), new(32, 49), new(10, 57));
        canvas.Line(outline, Palette.Night.Fade(0.7f), 3);
        canvas.Fill(outline, SKColors.White);
        canvas.Facet(new SKColor(214, 214, 226), new(32, 3), new(27, 51), new(10, 57));
        // The keel ends at 60, below the notch of the outline at 49, so it sticks out behind the
        // wings.
        canvas.Facet(new SKColor(150, 150, 170), new(32, 3), new(37, 51), new(32, 60), new(27, 51));
    }

    private static void DrawPetal(SKCanvas canvas)
    {
        canvas.Facet(SKColors.White, new(16, 2), new(26, 13), new(16, 30));
        canvas.Facet(new SKColor(214, 206, 212), new(16, 2), new(7, 13), new(16, 30));
    }

    private static void DrawCrack(SKCanvas canvas)
    {
        using var tear = Drawing.Path("M56 2 L70 2 L56 34 L70 56 L48 84 L58 106 L42 138 L36 138 L46 106 L34 84 L55 56 L42 34 Z");
        // Drawn before the dark filling, so that about 1.75 of silver stays visible along the
        // tear.
        canvas.Line(tear, Palette.Silver.Fade(0.8f), 3.5f);
        canvas.Fill(tear, Palette.Night);
    }

    /// <summary>Lines of speed.</summary>
    private static void DrawRush(SKCanvas canvas)
    {
        // The fixed seed repeats the same streaks on every run. Their ranges keep them inside the
        // sprite: right is at most 219 + 60 + 79 = 358 of 360, and y ends at 115.3 of 120.
        var dice = new Random(7);
        for (var i = 0; i < 22; i++)
        {
            float left = dice.Next(220), y = 4 + i * 5.3f, right = left + 60 + dice.Next(80);
            canvas.Facet(SKColors.White.Fade(0.3f + dice.NextSingle() * 0.7f), new(left, y), new(right - 16, y - 1), new(right, y), new(right - 16, y + 1));
        }
    }
}
