using System.Numerics;
using SkiaSharp;

namespace Content.Pictures.Interface;

/// <summary>What effects are made of: white, soft at the edges, to be coloured and to add light.</summary>
internal static class EffectShapes
{
    public static IEnumerable<SpriteRecipe> All =>
    [
        new("effect/spark", 96, DrawSpark),
        new("effect/rays", 192, DrawRays),
        new("effect/wave", 160, canvas => Radial(canvas, 80, 80, 80, (0.62f, 0), (0.86f, 0.9f), (0.9f, 1), (1, 0))),
        new("effect/smoke", 96, DrawSmoke),
        new("effect/streak", 24, 128, Vector4.Zero, canvas => DrawShape(canvas, "M12 0 C17 44 17 84 12 128 C7 84 7 44 12 0 Z", 2)),
        new("effect/slash", 192, canvas => DrawShape(canvas, "M14 168 C52 92 108 38 182 16 C128 62 76 118 14 168 Z", 3)),
        new("effect/flame", 64, 96, Vector4.Zero, DrawFlame),
        new("effect/drop", 48, 64, Vector4.Zero, DrawDrop),
        new("effect/shard", 40, 56, Vector4.Zero, canvas => DrawShape(canvas, "M20 3 L34 24 L22 53 L7 28 Z", 0.8f)),
    ];

    /// <summary>A star of four points around a bright middle.</summary>
    private static void DrawSpark(SKCanvas canvas)
    {
        Radial(canvas, 48, 48, 44, (0, 0.55f), (0.3f, 0.16f), (1, 0));
        DrawShape(canvas, "M48 2 C50 36 60 46 94 48 C60 50 50 60 48 94 C46 60 36 50 2 48 C36 46 46 36 48 2 Z", 0.8f);
    }

    private static void DrawRays(SKCanvas canvas)
    {
        using var shader = SKShader.CreateRadialGradient(new SKPoint(96, 96), 94, [SKColors.White.Fade(0.9f), SKColors.White.Fade(0.35f), SKColors.White.WithAlpha(0)], [0, 0.45f, 1], SKShaderTileMode.Clamp);
        for (var i = 0; i < 14; i++)
        {
            var length = i % 2 == 0 ? 94 : 66;
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 14);
            var side = new SKPoint(-sin * 9, cos * 9);
            using var ray = Drawing.Polygon(new SKPoint(96, 96), new SKPoint(96 + cos * length, 96 + sin * length) + side, new SKPoint(96 + cos * length, 96 + sin * length) - side);
            canvas.Fill(ray, shader);
        }
    }

    private static void DrawSmoke(SKCanvas canvas)
    {
        foreach (var (x, y, radius) in ((float, float, float)[])[(48, 50, 40), (32, 40, 26), (62, 36, 28), (36, 64, 24), (64, 62, 26)])
            Radial(canvas, x, y, radius, (0, 0.42f), (0.5f, 0.24f), (1, 0));
    }

    private static void DrawFlame(SKCanvas canvas)
    {
        using var body = Drawing.Path("M33 3 C40 26 61 42 57 68 C54 86 44 93 32 93 C20 93 9 85 7 67 C5 50 17 44 20 28 C25 34 27 38 28 44 C34 32 35 18 33 3 Z");
        using var colors = Drawing.Downwards(0, 96, SKColors.White.Fade(0.25f), SKColors.White.Fade(0.9f), SKColors.White);
        canvas.Fill(body, colors);
    }

    private static void DrawDrop(SKCanvas canvas)
    {
        using var body = Drawing.Path("M24 3 C31 20 44 30 44 43 C44 54 35 61 24 61 C13 61 4 54 4 43 C4 30 17 20 24 3 Z");
        using var colors = Drawing.Downwards(0, 64, SKColors.White.Fade(0.9f), SKColors.White.Fade(0.45f));
        canvas.Fill(body, colors);
        using var shine = Drawing.Path("M11 43 C11 50 16 55 22 55");
        canvas.Line(shine, SKColors.White, 3.5f);
    }

    private static void DrawShape(SKCanvas canvas, string path, float softness)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, softness);
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true, MaskFilter = blur };
        using var shape = Drawing.Path(path);
        canvas.DrawPath(shape, paint);
    }

    /// <summary>A round light whose strength changes on the way from its middle to its edge.</summary>
    private static void Radial(SKCanvas canvas, float x, float y, float radius, params (float Way, float Strength)[] stops)
    {
        using var shader = SKShader.CreateRadialGradient(
            new SKPoint(x, y), radius, [.. stops.Select(stop => SKColors.White.Fade(stop.Strength))], [.. stops.Select(stop => stop.Way)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawCircle(x, y, radius, paint);
    }
}
