/*
 * Builds the battle overlay's pictures from flat facets, with light and shade given by the colour
 * of each polygon instead of by gradients. InterfaceAtlas finds this set through ISpriteSet, reads
 * Sprites and runs the drawing delegates once it has placed them. Within a method the order of
 * facets matters, since later ones cover earlier ones.
 */
using System.Numerics;
using SkiaSharp;

namespace Content.Pictures.Interface;

/// <summary>The folded paper that lies over a battle. What is white takes its colour from the template.</summary>
internal sealed class HudParts : ISpriteSet
{
    /// <summary>
    /// The three tones stand for facets turned towards the light, partly away and fully away. As
    /// they are white and greys, a tint keeps the difference between them.
    /// </summary>
    private static readonly SKColor lit = SKColors.White;
    private static readonly SKColor half = new(222, 222, 228);
    private static readonly SKColor shaded = new(176, 176, 190);

    public string[] Sources => ["Pictures/Interface/HudParts.cs"];

    /// <summary>
    /// The edge's polygon runs from -1 to 17 in a picture 16 wide, so its ends are cut by the
    /// picture and stay at full strength instead of being smoothed.
    /// </summary>
    public IEnumerable<SpriteRecipe> Sprites =>
    [
        new("hud/sp_one", 32, canvas => DrawBead(canvas, Palette.Of(Element.Water))),
        new("hud/sp_ten", 32, canvas => DrawBead(canvas, Palette.Gold)),
        new("hud/edge", 16, 12, Vector4.Zero, DrawEdge),
        new("hud/ribbon", 160, 96, new Vector4(72, 0, 72, 0), DrawRibbon),
        new("hud/wing", 200, 150, Vector4.Zero, DrawWing),
        new("hud/no_card", 120, 168, Vector4.Zero, DrawNoCard),
    ];

    /// <summary>A line with a clear rim above and below, which stays smooth when it is turned.</summary>
    private static void DrawEdge(SKCanvas canvas) => canvas.Facet(lit, new(-1, 3), new(17, 3), new(17, 9), new(-1, 9));

    /// <summary>Six facets around a point, lit from the upper left.</summary>
    private static void DrawBead(SKCanvas canvas, SKColor color)
    {
        // Corners run clockwise from the top, and facet i lies between corners i and i + 1, so
        // both arrays need the same length and order. The last facet, at the upper left, is
        // therefore the lightest.
        SKPoint[] corners = [new(16, 1), new(29, 8.5f), new(29, 23.5f), new(16, 31), new(3, 23.5f), new(3, 8.5f)];
        SKColor[] facets = [color.Lighter(0.3f), color.Darker(0.1f), color.Darker(0.35f), color.Darker(0.2f), color.Lighter(0.15f), color.Lighter(0.6f)];
        using var outline = Drawing.Polygon(corners);
        // The plain fill lies under the facets so that no clear seams show where their smoothed
        // edges meet.
        canvas.Fill(outline, color);
        // The shared point (15, 14) lies a little up and left of the middle (16, 16). The
        // remainder joins the last corner to the first: (5 + 1) % 6 = 0.
        for (var i = 0; i < corners.Length; i++)
            canvas.Facet(facets[i], new(15, 14), corners[i], corners[(i + 1) % corners.Length]);
        canvas.Line(outline, color.Lighter(0.6f), 1);
    }

    /// <summary>A strip whose ends are folded back behind it.</summary>
    private static void DrawRibbon(SKCanvas canvas)
    {
        for (var side = -1; side <= 1; side += 2)
        {
            canvas.Save();
            // Mirrors around x = 80, so the end from 1 to 64 also appears from 96 to 159. Both lie
            // within the borders of 72, which leave only 16 units to stretch.
            canvas.Scale(side, 1, 80, 0);
            canvas.Facet(shaded, new(1, 22), new(64, 22), new(64, 95), new(1, 95), new(20, 58));
            // The dark triangle is the fold: it joins the lower edge of the front strip, at 78, to
            // the end that hangs down to 95.
            canvas.Facet(new SKColor(104, 104, 122), new(36, 78), new(64, 78), new(64, 95));
            canvas.Restore();
        }

        // The front comes last because it has to cover the inner parts of both ends.
        canvas.Facet(lit, new(36, 1), new(124, 1), new(124, 78), new(36, 78));
        canvas.Facet(half, new(36, 40), new(124, 40), new(124, 78), new(36, 78));
    }

    /// <summary>A right wing of five pleated feathers.</summary>
    private static void DrawWing(SKCanvas canvas)
    {
        var root = new SKPoint(4, 132);
        for (var feather = 0; feather < 5; feather++)
        {
            // Feathers turn from -0.04 to 0.68 radians while they grow from 128 to 216, and each
            // lies over the one below it. The last tip lands near (172, 7), inside the 200 by 150
            // picture.
            var angle = 0.72f * feather / 4 - 0.04f;
            var length = 128 + feather * 22;
            var tip = Towards(angle, length);
            canvas.Facet(shaded, root, Towards(angle - 0.11f, length * 0.74f), tip);
            canvas.Facet(feather % 2 == 0 ? lit : half, root, tip, Towards(angle + 0.13f, length * 0.74f));
        }

        // Canvas y grows downwards, so the sine is negated to make larger angles point up; 0.92
        // flattens the wing a little.
        SKPoint Towards(float angle, float length) => root + new SKPoint(MathF.Cos(angle) * length, -MathF.Sin(angle) * length * 0.92f);
    }

    private static void DrawNoCard(SKCanvas canvas)
    {
        using var body = Surfaces.Rounded(2, 120, 168, 12);
        canvas.Fill(body, Palette.Ink.Fade(0.85f));
        using var dashes = SKPathEffect.CreateDash([9, 7], 0);
        using var paint = new SKPaint { Color = Palette.Haze, IsAntialias = true, IsStroke = true, StrokeWidth = 2, PathEffect = dashes };
        canvas.DrawPath(body, paint);
        Letters.Draw(canvas, "NO SET", 60, 84, 12, Palette.Haze, 2.2f);
    }
}
