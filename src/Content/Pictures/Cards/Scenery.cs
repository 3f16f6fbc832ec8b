/*
 * Paints the land behind a card's figure, and the loose marks and dark border in front of it. Draw
 * lays down the sky and then runs a list of layer methods picked by element, from the farthest to
 * the nearest. DrawFront is a separate call, for when the figure is already on the canvas. Chance
 * comes from the caller's dice, so an equal seed gives an equal picture, but adding, dropping or
 * reordering a dice call changes what is drawn after it.
 */
using SkiaSharp;

namespace Content.Pictures.Cards;

/// <summary>The land of each element, in layers of cut paper that fade into the distance.</summary>
internal static class Scenery
{
    private const int Width = CardArt.Width;
    private const int Height = CardArt.Height;

    public static void Draw(SKCanvas canvas, Element element, Look look, Random dice)
    {
        using (var sky = new SKPaint { Shader = Drawing.Downwards(0, 620, look.Deep, look.Sky, Tint.Mix(look.Sky, look.Glow, 0.75f)) })
            canvas.DrawRect(0, 0, Width, Height, sky);

        // Hills returns a delegate with its jaggedness bound, so it fits beside the plain methods.
        // There is no default arm: a new Element value would throw here at run time until it gets
        // a list.
        Action<SKCanvas, Look, Random>[] layers = element switch
        {
            Element.Light => [DrawClouds, Hills(0.25f)],
            Element.Dark => [DrawStars, DrawMoon, Hills(1f)],
            Element.Fire => [DrawClouds, Hills(0.8f)],
            Element.Water or Element.None => [DrawShafts, DrawWaves],
        };
        foreach (var draw in layers)
            draw(canvas, look, dice);
    }

    /// <summary>Sparks, drops or petals before the figure, and the shade at the card's edges.</summary>
    public static void DrawFront(SKCanvas canvas, Element element, Look look, Random dice)
    {
        for (var i = 0; i < 26; i++)
        {
            var (x, y) = (dice.NextSingle() * Width, dice.NextSingle() * Height);
            // Multiplying two random numbers favours small marks: sizes run from 2 to just under
            // 11 but average 2 + 9 / 4 = 4.25.
            var size = 2 + dice.NextSingle() * dice.NextSingle() * 9;
            var color = look.Glow.Lighter(0.3f).Fade(0.35f + dice.NextSingle() * 0.5f);
            switch (element)
            {
                case Element.Water:
                    canvas.Circle(x, y, size, color.Fade(0.7f), 1.6f);
                    canvas.Circle(x - size * 0.3f, y - size * 0.3f, size * 0.22f, color);
                    break;
                default:
                    // The turn about the mark's own middle has to be undone, or the turns would
                    // add up and shift later marks.
                    canvas.Save();
                    canvas.RotateDegrees(dice.Next(360), x, y);
                    using (var spark = Drawing.Polygon(new(x, y - size), new(x + size * 0.5f, y), new(x, y + size), new(x - size * 0.5f, y)))
                        canvas.Fill(spark, color);
                    canvas.Restore();
                    break;
            }
        }

        // Clear out to 0.62 of the radius, about 291 units from the middle, then darker up to 470;
        // Clamp keeps the last tone beyond that. The clear stops use look.Deep so that the hue
        // holds through the fade.
        using var edge = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(new SKPoint(250, 300), 470, [look.Deep.WithAlpha(0), look.Deep.WithAlpha(0), look.Deep.Fade(0.85f)], [0, 0.62f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawRect(0, 0, Width, Height, edge);
    }

    private static void DrawStars(SKCanvas canvas, Look look, Random dice)
    {
        for (var i = 0; i < 70; i++)
            canvas.Circle(dice.Next(Width), dice.Next(420), 0.8f + dice.NextSingle() * 1.6f, look.Glow.Lighter(0.5f).Fade(0.3f + dice.NextSingle() * 0.6f));
    }

    private static void DrawMoon(SKCanvas canvas, Look look, Random dice)
    {
        var (x, y, radius) = (dice.Next(2) == 0 ? 90 : 410, 110 + dice.Next(40), 52 + dice.Next(24));
        canvas.Glow(x, y, radius * 2.4f, look.Glow.Fade(0.5f));
        using var builder = new SKPathBuilder();
        builder.AddCircle(x, y, radius);
        using var moon = builder.Detach();
        // Detach hands over the path and empties the builder, so this circle starts a new path. It
        // is smaller and lies up and to the left, so what is left of the moon is a crescent at the
        // lower right, 0.59 of the radius at its thickest.
        builder.AddCircle(x - radius * 0.4f, y - radius * 0.25f, radius * 0.88f);
        using var shade = builder.Detach();
        using var crescent = moon.Op(shade, SKPathOp.Difference);
        canvas.Fill(crescent, look.Glow.Lighter(0.6f));
    }

    private static void DrawClouds(SKCanvas canvas, Look look, Random dice)
    {
        for (var i = 0; i < 7; i++)
        {
            var (x, y, length, height) = (dice.Next(-100, 500), 60 + i * 62 + dice.Next(30), 120 + dice.Next(220), 12 + dice.Next(14));
            using var paint = new SKPaint { Color = look.Glow.Fade(0.10f + i * 0.025f), IsAntialias = true };
            canvas.DrawRoundRect(x, y, length, height, height / 2f, height / 2f, paint);
            canvas.DrawRoundRect(x + length * 0.2f, y - height * 0.6f, length * 0.45f, height, height / 2f, height / 2f, paint);
        }
    }

    private static void DrawShafts(SKCanvas canvas, Look look, Random dice)
    {
        for (var i = 0; i < 6; i++)
        {
            var x = dice.Next(-60, 520);
            var width = 20 + dice.Next(60);
            // The shaft leans left and widens from width to 2.2 * width + 20, so 50 becomes 130.
            // Its light has faded out by 600, so the cut at 640 doesn't show.
            using var shaft = Drawing.Polygon(new(x, 0), new(x + width, 0), new(x + width * 2.2f - 90, 640), new(x - 110, 640));
            using var light = Drawing.Downwards(0, 600, look.Glow.Fade(0.28f), look.Glow.WithAlpha(0));
            canvas.Fill(shaft, light);
        }
    }

    private static Action<SKCanvas, Look, Random> Hills(float jaggedness) => (canvas, look, dice) => DrawHills(canvas, look, dice, jaggedness);

    /// <summary>Ridges from the horizon to the front; jagged ones for wild lands.</summary>
    private static void DrawHills(SKCanvas canvas, Look look, Random dice, float jaggedness)
    {
        for (var layer = 0; layer < 4; layer++)
        {
            var foot = 400 + layer * 70;
            var corners = new List<SKPoint> { new(-10, Height), new(-10, foot) };
            var x = -10f;
            var isPeak = dice.Next(2) == 0;
            // Runs until a corner lies at or past the right edge, so that the ridge leaves no gap
            // there.
            while (x < Width)
            {
                x += 26 + dice.Next(60);
                isPeak = !isPeak;
                // Corners alternate above and below the foot line, by 10 plus up to 49 *
                // jaggedness: at most about 22 for 0.25, but 59 for 1.
                corners.Add(new SKPoint(x, foot + (isPeak ? -1 : 1) * (10 + dice.Next(50) * jaggedness)));
            }

            corners.Add(new SKPoint(Width + 10, Height));
            using var ridge = Drawing.Polygon([.. corners]);
            var color = Tint.Mix(Tint.Mix(look.Sky, look.Glow, 0.4f), look.Deep, 0.15f + layer * 0.26f);
            using var shader = Drawing.Downwards(foot - 40, foot + 130, color, Tint.Mix(color, look.Glow, 0.22f));
            canvas.Fill(ridge, shader);
        }
    }

    private static void DrawWaves(SKCanvas canvas, Look look, Random dice)
    {
        for (var layer = 0; layer < 5; layer++)
        {
            var (foot, length, start) = (400 + layer * 58, 70 + dice.Next(50), dice.Next(100));
            using var builder = new SKPathBuilder();
            builder.MoveTo(-start, Height);
            builder.LineTo(-start, foot);
            // Each curve starts and ends on the foot line and sags 13 below it, half the control
            // point's 26, which leaves sharp crests where two curves meet.
            for (float x = -start; x < Width; x += length)
                builder.QuadTo(x + length * 0.65f, foot + 26, x + length, foot);
            builder.LineTo(Width + length, Height);
            builder.Close();
            using var wave = builder.Detach();
            var color = Tint.Mix(Tint.Mix(look.Sky, look.Glow, 0.35f), look.Deep, 0.1f + layer * 0.2f);
            using var shader = Drawing.Downwards(foot, foot + 150, Tint.Mix(color, look.Glow, 0.25f), color);
            canvas.Fill(wave, shader);
            canvas.Line(wave, look.Glow.Fade(0.22f), 2);
        }
    }
}
