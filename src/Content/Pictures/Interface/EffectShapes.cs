/*
 * Lists the light shapes that InterfaceAtlas packs and then draws. Radial fades a circle through
 * stops and DrawShape blurs a filled path; the rays, the rim, the flame and the drop build
 * gradients or strokes of their own. Strength is held in alpha alone, since the colour stays
 * white.
 */
using System.Numerics;
using SkiaSharp;

namespace Content.Pictures.Interface;

/// <summary>What effects are made of: white, soft at the edges, to be coloured and to add light.</summary>
internal static class EffectShapes
{
    /// <summary>
    /// The wave is a ring because Skia holds its first stop, of strength 0, inwards: the middle is
    /// clear up to 0.6 * 80 = 48 units, and the light peaks at 74.4.
    /// </summary>
    public static IEnumerable<SpriteRecipe> All =>
    [
        new("effect/spark", 96, DrawSpark),
        new("effect/rays", 192, DrawRays),
        new("effect/wave", 160, canvas => Radial(canvas, 80, 80, 80, (0.6f, 0), (0.86f, 0.22f), (0.93f, 1), (1, 0))),
        new("effect/rim", 130, 170, Vector4.Zero, DrawRim),
        new("effect/smoke", 96, DrawSmoke),
        new("effect/streak", 96, canvas => DrawShape(canvas, "M48 2 C52 34 52 62 48 94 C44 62 44 34 48 2 Z", 1.2f)),
        new("effect/slash", 192, canvas => DrawShape(canvas, "M14 168 C52 92 108 38 182 16 C128 62 76 118 14 168 Z", 3)),
        new("effect/flame", 96, DrawFlame),
        new("effect/drop", 64, DrawDrop),
        new("effect/shard", 56, canvas => DrawShape(canvas, "M28 3 L42 24 L30 53 L15 28 Z", 0.8f)),
    ];

    /// <summary>A star of four points around a bright middle.</summary>
    private static void DrawSpark(SKCanvas canvas)
    {
        Radial(canvas, 48, 48, 44, (0, 0.55f), (0.3f, 0.16f), (1, 0));
        DrawShape(canvas, "M48 2 C50 36 60 46 94 48 C60 50 50 60 48 94 C46 60 36 50 2 48 C36 46 46 36 48 2 Z", 0.8f);
    }

    private static void DrawRays(SKCanvas canvas)
    {
        // The gradient is centred on the picture, not on each ray, so one shader serves them all.
        // Long rays fade out at 94, while short ones stop at 66 with a strength of about 0.19.
        using var shader = SKShader.CreateRadialGradient(new SKPoint(96, 96), 94, [SKColors.White.Fade(0.9f), SKColors.White.Fade(0.35f), SKColors.White.WithAlpha(0)], [0, 0.45f, 1], SKShaderTileMode.Clamp);
        for (var i = 0; i < 14; i++)
        {
            var length = i % 2 == 0 ? 94 : 66;
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 14);
            // A step of 9 at right angles to the ray gives a triangle 18 wide at its outer end.
            // Ray 0 has the corners (96, 96), (190, 105) and (190, 87).
            var side = new SKPoint(-sin * 9, cos * 9);
            using var ray = Drawing.Polygon(new SKPoint(96, 96), new SKPoint(96 + cos * length, 96 + sin * length) + side, new SKPoint(96 + cos * length, 96 + sin * length) - side);
            canvas.Fill(ray, shader);
        }
    }

    /// <summary>A light around a card, which lies 15 units inside.</summary>
    private static void DrawRim(SKCanvas canvas)
    {
        // The wide soft stroke goes under the thin bright one. It reaches 5 units out from the
        // card, which leaves 10 of the 15 for its blur.
        foreach (var (softness, width, strength) in ((float, float, float)[])[(6, 10, 0.8f), (1, 3, 1)])
        {
            using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, softness);
            using var paint = new SKPaint { Color = SKColors.White.Fade(strength), IsAntialias = true, MaskFilter = blur, IsStroke = true, StrokeWidth = width };
            canvas.DrawRoundRect(new SKRect(15, 15, 115, 155), 8, 8, paint);
        }
    }

    private static void DrawSmoke(SKCanvas canvas)
    {
        // Overlapping lights build up without reaching full white: two of strength 0.42 give 1 -
        // 0.58 * 0.58, about 0.66.
        foreach (var (x, y, radius) in ((float, float, float)[])[(48, 50, 40), (32, 40, 26), (62, 36, 28), (36, 64, 24), (64, 62, 26)])
            Radial(canvas, x, y, radius, (0, 0.42f), (0.5f, 0.24f), (1, 0));
    }

    private static void DrawFlame(SKCanvas canvas)
    {
        using var body = Drawing.Path("M49 3 C56 26 77 42 73 68 C70 86 60 93 48 93 C36 93 25 85 23 67 C21 50 33 44 36 28 C41 34 43 38 44 44 C50 32 51 18 49 3 Z");
        using var colors = Drawing.Downwards(0, 96, SKColors.White.Fade(0.25f), SKColors.White.Fade(0.9f), SKColors.White);
        canvas.Fill(body, colors);
    }

    private static void DrawDrop(SKCanvas canvas)
    {
        using var body = Drawing.Path("M32 3 C39 20 52 30 52 43 C52 54 43 61 32 61 C21 61 12 54 12 43 C12 30 25 20 32 3 Z");
        using var colors = Drawing.Downwards(0, 64, SKColors.White.Fade(0.9f), SKColors.White.Fade(0.45f));
        canvas.Fill(body, colors);
        using var shine = Drawing.Path("M19 43 C19 50 24 55 30 55");
        canvas.Line(shine, SKColors.White, 3.5f);
    }

    private static void DrawShape(SKCanvas canvas, string path, float softness)
    {
        // Blur spreads past the path and the picture's edge cuts it off, so more softness needs
        // more room: the slash, with 3, keeps at least 10 units free.
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, softness);
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true, MaskFilter = blur };
        using var shape = Drawing.Path(path);
        canvas.DrawPath(shape, paint);
    }

    /// <summary>A round light whose strength changes on the way from its middle to its edge.</summary>
    private static void Radial(SKCanvas canvas, float x, float y, float radius, params (float Way, float Strength)[] stops)
    {
        // Way is a share of the radius and must not fall from stop to stop. The callers end with
        // strength 0, which hides the rim of a circle drawn without antialiasing.
        using var shader = SKShader.CreateRadialGradient(
            new SKPoint(x, y), radius, [.. stops.Select(stop => SKColors.White.Fade(stop.Strength))], [.. stops.Select(stop => stop.Way)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawCircle(x, y, radius, paint);
    }
}
