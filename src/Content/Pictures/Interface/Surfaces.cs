/*
 * Builds the recipes for stretchable panels, buttons and fields, and for white shapes, a shadow
 * and a speech balloon. Reading All calls the factories, which settle name, size and border at
 * once but keep the drawing in a lambda that runs only when a recipe's Draw gets a canvas. Plate,
 * Well, Shape and Frame work in the same square of Side units and take their outline from Rounded.
 * Whatever must not be distorted, such as corners and line ends, has to lie within the border,
 * because the part between the borders is stretched.
 */
using System.Numerics;
using SkiaSharp;

namespace Content.Pictures.Interface;

/// <summary>Panels, buttons and fields: one corner radius, a light upper edge, and colours that change softly from top to bottom.</summary>
internal static class Surfaces
{
    /// <summary>
    /// Has to stay below Edge, or stretching would distort the corners.
    /// </summary>
    private const float Radius = 14;
    private const int Side = 48;
    /// <summary>
    /// Twice this must stay below Side: 48 - 2 * 20 leaves 8 units in the middle to stretch.
    /// </summary>
    private const float Edge = 20;

    /// <summary>
    /// Each read builds new recipes and mixes the colours passed to the factories again. A border
    /// written here by hand has to fit its drawing: white/line fades in over 0.35 * 64 = 22.4
    /// units, which its side borders of 24 cover. The ring's line of width 3 around radius 29.5
    /// reaches from 28 to 31, so its outer rim matches the radius of white/circle.
    /// </summary>
    public static IEnumerable<SpriteRecipe> All =>
    [
        // Things that stand out from their ground.
        Plate("panel/raised", Palette.Steel, Palette.Slate, Palette.Edge.Fade(0.7f), Palette.Snow.Fade(0.16f)),
        Plate("panel/plain", Palette.Slate, Palette.Slate.Darker(0.18f), Palette.Edge.Fade(0.4f), Palette.Snow.Fade(0.07f)),
        Plate("panel/dialog", Palette.Slate.Lighter(0.03f), Palette.Ink, Palette.Edge, Palette.Snow.Fade(0.22f)),
        Plate("panel/row", Palette.Steel.Fade(0.55f), Palette.Steel.Fade(0.4f), Palette.Edge.Fade(0.35f), Palette.Snow.Fade(0.06f)),
        Plate("panel/row_on", Tint.Mix(Palette.Steel, Palette.Jade, 0.4f), Tint.Mix(Palette.Slate, Palette.Jade, 0.25f), Palette.Jade, Palette.Snow.Fade(0.15f), 2),
        Plate("panel/gold", Tint.Mix(Palette.Steel, Palette.Gold, 0.25f), Tint.Mix(Palette.Ink, Palette.Gold, 0.1f), Palette.Gold, Palette.Snow.Fade(0.25f), 2),
        Well("panel/sunk"),
        Bar("panel/header", isTop: true),
        Bar("panel/footer", isTop: false),

        Plate("button/primary", Palette.Jade.Lighter(0.12f), Palette.Jade.Darker(0.22f), Palette.Jade.Lighter(0.35f).Fade(0.8f), SKColors.White.Fade(0.4f)),
        Plate("button/gold", Palette.Gold.Lighter(0.25f), Tint.Mix(Palette.Gold, Palette.Bronze, 0.5f), Palette.Gold.Lighter(0.5f), SKColors.White.Fade(0.6f)),
        Plate("button/danger", Palette.Danger.Lighter(0.08f), Palette.Danger.Darker(0.25f), Palette.Danger.Lighter(0.35f).Fade(0.8f), SKColors.White.Fade(0.35f)),
        Plate("button/secondary", Palette.Steel.Lighter(0.1f), Palette.Steel, Palette.Edge.Lighter(0.15f), Palette.Snow.Fade(0.22f)),
        Plate("button/quiet", Palette.Snow.Fade(0.05f), Palette.Snow.Fade(0.02f), Palette.Snow.Fade(0.28f), SKColors.Transparent),
        Plate("button/tab", Palette.Ink.Fade(0.7f), Palette.Ink.Fade(0.7f), Palette.Edge.Fade(0.5f), SKColors.Transparent),
        Plate("button/tab_on", Palette.Steel.Lighter(0.1f), Palette.Steel, Palette.Jade, Palette.Snow.Fade(0.25f), 2),
        new("button/round", 64, DrawRound),

        Well("field/box"),
        Shape("white/panel", Radius),
        Shape("white/pill", 24),
        Frame("white/frame", 3),
        new("white/circle", 64, canvas => canvas.Circle(32, 32, 31, SKColors.White)),
        new("white/ring", 64, canvas => canvas.Circle(32, 32, 29.5f, SKColors.White, 3)),
        new("white/glow", 128, canvas => FillAll(canvas, 128, 128, SKShader.CreateRadialGradient(
            new SKPoint(64, 64), 64, [SKColors.White, SKColors.White.Fade(0.45f), SKColors.White.Fade(0.12f), SKColors.White.WithAlpha(0)], [0, 0.3f, 0.65f, 1], SKShaderTileMode.Clamp))),
        new("white/line", 64, 2, new Vector4(24, 0, 24, 0), canvas => FillAll(canvas, 64, 2, SKShader.CreateLinearGradient(
            new SKPoint(0, 0), new SKPoint(64, 0), [SKColors.White.WithAlpha(0), SKColors.White, SKColors.White, SKColors.White.WithAlpha(0)], [0, 0.35f, 0.65f, 1], SKShaderTileMode.Clamp))),
        new("shadow", 96, 96, new Vector4(46), DrawShadow),
        new("balloon/body", Side, Side, new Vector4(Edge), canvas => canvas.Fill(Rounded(0.5f, Side, Side, Radius), Palette.Snow)),
        new("balloon/tail", 28, 16, Vector4.Zero, canvas => canvas.Fill(Drawing.Path("M0 0 H28 C20 2 17 8 14 16 C11 8 8 2 0 0 Z"), Palette.Snow)),
    ];

    /// <summary>
    /// The radius shrinks by the inset, so that outlines with different insets keep the same corner
    /// centres and run parallel. With radius 14, an inset of 0.5 gives corners of 13.5 and an inset
    /// of 2 gives 12.
    /// </summary>
    public static SKPath Rounded(float inset, float width, float height, float radius)
    {
        using var builder = new SKPathBuilder();
        builder.AddRoundRect(new SKRect(inset, inset, width - inset, height - inset), radius - inset, radius - inset);
        return builder.Detach();
    }

    /// <summary>
    /// Paints the whole rectangle with no rounding or smoothing, so the shader alone gives the
    /// picture its shape.
    /// </summary>
    private static void FillAll(SKCanvas canvas, float width, float height, SKShader shader)
    {
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawRect(0, 0, width, height, paint);
    }

    private static SpriteRecipe Plate(string name, SKColor top, SKColor bottom, SKColor line, SKColor shine, float lineWidth = 1.2f) =>
        new(name, Side, Side, new Vector4(Edge), canvas =>
        {
            using var body = Rounded(0.5f, Side, Side, Radius);
            using var colors = Drawing.Downwards(0, Side, top, bottom);
            canvas.Fill(body, colors);
            // A line lies half on each side of its path, so half its width is added to the inset
            // to put its outer rim on the body's. A width of 1.2 gives an inset of 1.1 and covers
            // 0.5 to 1.7; a width of 2 covers 0.5 to 2.5.
            using var edge = Rounded(lineWidth / 2 + 0.5f, Side, Side, Radius);
            canvas.Line(edge, line, lineWidth);
            // The height depends on lineWidth, so that the shine stays clear of a thicker edge: at
            // 1.2 it is centred on 2.8 and begins at 2.2, below the edge's end at 1.7. It runs
            // from 11.2 to 36.8, so both ends lie in the kept borders and only its straight middle
            // grows.
            using var upper = Drawing.Path($"M{Radius * 0.8f} {lineWidth + 1.6f} H{Side - Radius * 0.8f}");
            canvas.Line(upper, shine, 1.2f);
        });

    /// <summary>
    /// Looks pressed in by turning the light round: darkest at the top, with the pale line at the
    /// bottom instead of under the upper edge.
    /// </summary>
    private static SpriteRecipe Well(string name) =>
        new(name, Side, Side, new Vector4(Edge), canvas =>
        {
            using var body = Rounded(0.5f, Side, Side, Radius);
            // The gradient ends at 16, inside the top border of 20, so the shade under the upper
            // rim keeps its depth however tall the field becomes.
            using var colors = Drawing.Downwards(0, 16, Palette.Night.Darker(0.3f).Fade(0.92f), Palette.Night.Fade(0.8f));
            canvas.Fill(body, colors);
            canvas.Line(body, Palette.Edge.Fade(0.35f), 1);
            using var lower = Drawing.Path($"M{Radius * 0.8f} {Side - 1} H{Side - Radius * 0.8f}");
            canvas.Line(lower, Palette.Snow.Fade(0.12f), 1);
        });

    /// <summary>The plate across the top or the bottom of the screen.</summary>
    private static SpriteRecipe Bar(string name, bool isTop) =>
        new(name, 16, 64, isTop ? new Vector4(0, 8, 0, 0) : new Vector4(0, 0, 0, 8), canvas =>
        {
            // The darker colour lies at the screen's edge and the lighter one towards the content,
            // so the two bars mirror each other.
            FillAll(canvas, 16, 64, isTop ? Drawing.Downwards(0, 64, Palette.Night, Palette.Slate) : Drawing.Downwards(0, 64, Palette.Slate, Palette.Night));
            using var paint = new SKPaint { Color = Palette.Edge };
            // The edge line and the pale line beside it lie on the side towards the content: 61.5
            // to 64 for the top bar, 0 to 2.5 for the bottom one. Both fit in the 8 units kept on
            // that side. Nothing changes from left to right, so the sides need no border.
            canvas.DrawRect(0, isTop ? 62.5f : 0, 16, 1.5f, paint);
            paint.Color = Palette.Snow.Fade(0.08f);
            canvas.DrawRect(0, isTop ? 61.5f : 1.5f, 16, 1, paint);
        });

    /// <summary>
    /// The border is 4 units wider than the corner but stops at 23, so that the middle never
    /// vanishes: radius 14 gives 18, while radius 24 would give 28 and is cut to 23, which leaves 2
    /// units to stretch.
    /// </summary>
    private static SpriteRecipe Shape(string name, float radius) =>
        new(name, Side, Side, new Vector4(Math.Min(radius + 4, 23)), canvas => canvas.Fill(Rounded(0.5f, Side, Side, radius), SKColors.White));

    /// <summary>
    /// Uses the same inset rule as the edge of a plate: a width of 3 gives an inset of 2, and the
    /// line covers 0.5 to 3.5.
    /// </summary>
    private static SpriteRecipe Frame(string name, float width) =>
        new(name, Side, Side, new Vector4(Edge), canvas => canvas.Line(Rounded(width / 2 + 0.5f, Side, Side, Radius), SKColors.White, width));

    private static void DrawRound(SKCanvas canvas)
    {
        using var builder = new SKPathBuilder();
        builder.AddCircle(32, 32, 31);
        using var body = builder.Detach();
        using var colors = Drawing.Downwards(0, 64, Palette.Steel.Lighter(0.1f), Palette.Slate);
        canvas.Fill(body, colors);
        canvas.Circle(32, 32, 30.5f, Palette.Edge.Lighter(0.15f), 1.2f);
        // The arc bends upwards and peaks at about 4.1. Its radius of 28 puts its centre near (32,
        // 32), so it follows the rim just inside the edge line.
        using var shine = Drawing.Path("M17 8.5 A28 28 0 0 1 47 8.5");
        canvas.Line(shine, Palette.Snow.Fade(0.25f), 1.2f);
    }

    private static void DrawShadow(SKCanvas canvas)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 12);
        using var paint = new SKPaint { Color = SKColors.Black.Fade(0.65f), MaskFilter = blur, IsAntialias = true };
        // The square starts 26 units from each side, a little over twice the blur's sigma of 12,
        // to give the shadow room to fade. Its corners end at 26 + 14 = 40, inside the border of
        // 46, which leaves 4 units in the middle to stretch.
        canvas.DrawRoundRect(26, 26, 44, 44, Radius, Radius, paint);
    }
}
