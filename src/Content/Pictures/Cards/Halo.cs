/*
 * Draws the light behind a figure, in layers that depend on rarity. Every card gets a soft glow;
 * from R on a ring is added, from SR on rays and a second ring, and LR has more rays and a circle
 * of gems. Everything shares one centre and the glow colour of the card's Look, except the gems,
 * which are white.
 */
using SkiaSharp;

namespace Content.Pictures.Cards;

/// <summary>What shines behind a figure; the rarer the card, the richer.</summary>
internal static class Halo
{
    public static void Draw(SKCanvas canvas, Subject subject, Look look)
    {
        const float X = 250, Y = 290;
        canvas.Glow(X, Y, 330, look.Glow.Fade(0.75f));
        if (subject.Rarity < Rarity.R)
            return;
        if (subject.Rarity >= Rarity.SR)
            DrawRays(canvas, X, Y, subject.Rarity == Rarity.LR ? 32 : 20, look.Glow);
        canvas.Circle(X, Y, 205, look.Glow.Fade(0.85f), 3);
        if (subject.Rarity >= Rarity.SR)
            canvas.Circle(X, Y, 219, look.Glow.Fade(0.5f), 1.5f);
        if (subject.Rarity == Rarity.LR)
        {
            for (var i = 0; i < 12; i++)
            {
                // Angle 0 points up and the gems go clockwise. Radius 212 lies midway between the
                // rings at 205 and 219, and i = 0, 3, 6 and 9 give the large gems at top, right,
                // bottom and left.
                var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 12);
                using var gem = Diamond(X + sine * 212, Y - cosine * 212, i % 3 == 0 ? 13 : 6);
                canvas.Fill(gem, SKColors.White.Fade(0.9f));
            }
        }
    }

    private static void DrawRays(SKCanvas canvas, float x, float y, int count, SKColor color)
    {
        using var builder = new SKPathBuilder();
        for (var i = 0; i < count; i++)
        {
            // Wide and narrow rays alternate, so count should be even for the pattern to close.
            // With 20 rays a step is 18°, and a ray reaches 5° or 2.5° to either side of its
            // middle.
            var (middle, half) = ((i + 0.5f) * MathF.Tau / count, MathF.Tau / count * (i % 2 == 0 ? 0.28f : 0.14f));
            builder.AddPoly([new(x, y), At(middle - half), At(middle + half)], true);
        }

        using var rays = builder.Detach();
        // The colour is gone at 420, before the rays end at 460, so their straight outer edges
        // don't show.
        using var shader = SKShader.CreateRadialGradient(new SKPoint(x, y), 420, [color.Fade(0.55f), color.Fade(0.3f), color.WithAlpha(0)], [0, 0.5f, 1], SKShaderTileMode.Clamp);
        canvas.Fill(rays, shader);

        SKPoint At(float angle) => new(x + MathF.Sin(angle) * 460, y - MathF.Cos(angle) * 460);
    }

    private static SKPath Diamond(float x, float y, float size) =>
        Drawing.Polygon(new(x, y - size), new(x + size * 0.7f, y), new(x, y + size), new(x - size * 0.7f, y));
}
