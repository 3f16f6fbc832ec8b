/*
 * Paints a valley from back to front: sky with stars and sun, three mountain ranges, the meadow,
 * then the trees. The three static instances differ in colours, light, sun position and star
 * strength. Shapes come from fixed seeds, and no dice call here depends on those values, which
 * keeps the outlines matched between the hours. Both colour arrays need at least three entries,
 * because the code reads index 2 of each.
 */
using Content.Pictures.Places;
using SkiaSharp;

namespace Content.Pictures.Field;

/// <summary>The valley in which battles are fought. Its shapes are the same at every hour, so that one fades into the next.</summary>
/// <param name="Sky">From the top down to the horizon.</param>
/// <param name="Meadow">From the horizon to the front.</param>
/// <param name="Light">Of the sun or moon.</param>
/// <param name="Sun">Where that stands.</param>
/// <param name="Stars">How bright they are.</param>
internal sealed record Land(SKColor[] Sky, SKColor[] Meadow, SKColor Light, SKPoint Sun, float Stars)
{
    private const int Width = Backgrounds.Width;
    private const int Height = Backgrounds.Height;
    private const int Horizon = 270;

    public static Land Afternoon { get; } = new(Colors("#2a6fb0", "#6db8dd", "#e4f3df"), Colors("#9ccb86", "#4f9a68", "#24594c"), SKColor.Parse("#fff6d0"), new(640, 70), 0);

    public static Land Evening { get; } = new(Colors("#3a2a68", "#c25a72", "#ffc078"), Colors("#b98a62", "#6b5560", "#2e2542"), SKColor.Parse("#ffd08a"), new(545, 185), 0.25f);

    public static Land Night { get; } = new(Colors("#060a1e", "#16245a", "#3d5a9e"), Colors("#2b4a70", "#183350", "#0a1628"), SKColor.Parse("#dbe6ff"), new(560, 90), 1);

    public void Draw(SKCanvas canvas)
    {
        DrawSky(canvas);
        for (var range = 0; range < 3; range++)
        {
            // The share of the darker mix rises from 0.2 through 0.5 to 0.8, so nearer ranges
            // stand out from the haze.
            var color = Tint.Mix(Tint.Mix(Sky[2], Sky[1], 0.55f), Tint.Mix(Sky[0], Meadow[1], 0.5f), 0.2f + range * 0.3f);
            Backgrounds.DrawRange(canvas, new Random(40 + range), Horizon - 45 + range * 28, 125 - range * 32, color, Sky[1], Light);
        }

        DrawMeadow(canvas);
        DrawTrees(canvas);
    }

    private static SKColor[] Colors(params string[] colors) => Array.ConvertAll(colors, SKColor.Parse);

    private void DrawSky(SKCanvas canvas)
    {
        var dice = new Random(31);
        // The divisor is 230, so the sky reaches its horizon colour 40 above the horizon itself.
        Backgrounds.DrawMesh(canvas, dice, 110, 0.03f, y => Backgrounds.Along(Sky, y / (Horizon - 40)));
        // The loop runs even when Stars is 0: the stars then get a strength of 0 instead of being
        // skipped.
        for (var i = 0; i < 90; i++)
            canvas.Circle(dice.Next(Width), dice.Next(Horizon), 0.8f + dice.NextSingle() * 1.3f, Palette.Snow.Fade(Stars * (0.25f + dice.NextSingle() * 0.6f)));
        canvas.Glow(Sun.X, Sun.Y, 300, Light.Fade(0.5f));
        canvas.Circle(Sun.X, Sun.Y, 40, Light.Lighter(0.4f));
    }

    private void DrawMeadow(SKCanvas canvas)
    {
        var dice = new Random(32);
        // Eleven points a tenth of the width apart, between 282 and 303 high, form the uneven far
        // edge; the two bottom corners close the shape.
        SKPoint[] crest = [.. Enumerable.Range(0, 11).Select(i => new SKPoint(i * Width / 10f, Horizon + 12 + dice.Next(22)))];
        using var ground = Drawing.Polygon([.. crest, new(Width, Height), new(0, Height)]);
        canvas.Save();
        canvas.ClipPath(ground, antialias: true);
        Backgrounds.DrawMesh(canvas, dice, 84, 0.06f, MeadowAt);
        canvas.Restore();
    }

    /// <summary>Woods along both sides of the field, larger towards the front.</summary>
    private void DrawTrees(SKCanvas canvas)
    {
        var dice = new Random(33);
        // Going from far to near lets nearer trees cover those behind. Feet run up to 80 below the
        // picture, so that crowns still rise into its lower edge.
        for (float y = Horizon + 34; y < Height + 80; y += 5 + y / 40)
        {
            var size = (26 + y / 14) * (0.75f + dice.NextSingle() * 0.5f);
            // Far trees, with y below 380, may stand up to 179 from the side, nearer ones up to
            // 104, which leaves the middle free.
            var inset = 30 + dice.Next(y < Horizon + 110 ? 150 : 75);
            var color = Tint.Mix(MeadowAt(y), Meadow[2], 0.45f + dice.NextSingle() * 0.4f);
            DrawTree(canvas, new SKPoint(dice.Next(2) == 0 ? inset : Width - inset, y), size, color);
        }
    }

    private void DrawTree(SKCanvas canvas, SKPoint foot, float size, SKColor color)
    {
        canvas.Facet(Palette.Night.Fade(0.2f), foot + new SKPoint(size * 0.3f, 0), foot + new SKPoint(-size * 0.3f, -size * 0.05f), foot + new SKPoint(-size * 0.55f, size * 0.3f));
        for (var tier = 0; tier < 3; tier++)
        {
            // Tiers narrow as they rise and overlap: at size 100 their bottoms lie 0, 27 and 54
            // above the foot and their tops 55, 82 and 109.
            var (half, bottom) = (size * (0.36f - tier * 0.08f), foot.Y - tier * size * 0.27f);
            SKPoint top = new(foot.X, bottom - size * 0.55f), fold = new(foot.X + half * 0.1f, bottom + half * 0.25f);
            canvas.Facet(color.Darker(0.25f), top, fold, new(foot.X - half, bottom));
            canvas.Facet(Tint.Mix(color, Light, 0.14f + tier * 0.04f), top, fold, new(foot.X + half, bottom));
        }
    }

    /// <summary>
    /// Gives 0 at the horizon and 1 at the lower edge; trees rooted below the picture pass more
    /// than 1 to Along.
    /// </summary>
    private SKColor MeadowAt(float y) => Backgrounds.Along(Meadow, (y - Horizon) / (Height - Horizon));
}
