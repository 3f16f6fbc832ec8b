using Content.Pictures.Cards;
using SkiaSharp;

namespace Content.Pictures.Places;

/// <summary>Wide pictures in which some figures stand in the land of an element, for offers, chapters and events.</summary>
internal static class Banners
{
    public const int Width = 680;
    public const int Height = 260;

    /// <summary>From one figure to the next.</summary>
    private const int Step = 190;

    /// <summary>Keeps to the shape of the frames in which banners lie.</summary>
    public static void ClipCorners(SKCanvas canvas)
    {
        using var corners = Interface.Surfaces.Rounded(0, Width, Height, 18);
        canvas.ClipPath(corners, antialias: true);
    }

    /// <param name="canvas">Where to draw.</param>
    /// <param name="seed">Settles colours and shapes.</param>
    /// <param name="element">Chooses the land.</param>
    /// <param name="figures">From the left to the right; the one in the middle stands in front.</param>
    public static void Draw(SKCanvas canvas, int seed, Element element, params string[] figures)
    {
        ClipCorners(canvas);
        Draw(canvas, Width, Height, 0.5f, seed, element, figures);
    }

    /// <summary>A banner with room for words: its figures stand on the right, and the left lies in shade.</summary>
    /// <param name="canvas">Where to draw.</param>
    /// <param name="width">Of the banner.</param>
    /// <param name="height">Of the banner.</param>
    /// <param name="seed">Settles colours and shapes.</param>
    /// <param name="element">Chooses the land.</param>
    /// <param name="figures">From the left to the right.</param>
    /// <param name="words">Lines to write there, as small as they must be to stay clear of the figures.</param>
    public static void DrawWithWords(SKCanvas canvas, int width, int height, int seed, Element element, string[] figures, params string[] words)
    {
        const float Left = 0.06f, Middle = 0.82f;
        Draw(canvas, width, height, Middle, seed, element, figures);
        using (var shade = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, 0), new(width * 0.72f, 0), [Palette.Night.Fade(0.88f), Palette.Night.Fade(0.6f), Palette.Night.WithAlpha(0)], [0, 0.5f, 1], SKShaderTileMode.Clamp) })
            canvas.DrawRect(0, 0, width, height, shade);

        var room = width * (Middle - Left) - (figures.Length * Step / 2f + 65) * height / Height;
        for (var i = 0; i < words.Length; i++)
        {
            var size = height * (i == 0 ? 0.155f : 0.08f);
            size *= Math.Min(1, room / Letters.WidthOf(words[i], size));
            var y = height * (words.Length == 1 ? 0.5f : 0.4f + i * 0.24f);
            Letters.Draw(canvas, words[i], width * Left + Letters.WidthOf(words[i], size) / 2, y, size, i == 0 ? Palette.Snow : Palette.Gold, size * 0.17f);
        }
    }

    private static void Draw(SKCanvas canvas, int width, int height, float middle, int seed, Element element, string[] figures)
    {
        var subjects = Array.ConvertAll(figures, figure => new Subject(seed + figure.Length, figure, element, Rarity.R));
        var dice = new Random(seed);
        var look = Look.Choose(subjects[0], dice);
        canvas.Save();
        canvas.Scale(width / (float)CardArt.Width);
        canvas.Translate(0, -250);
        Scenery.Draw(canvas, element, look, dice);
        canvas.Restore();
        canvas.Glow(width * middle, height / 2f, width * 0.4f, look.Glow.Fade(0.5f));

        var unit = height / (float)Height;
        var front = (figures.Length - 1) / 2f;
        foreach (var i in Enumerable.Range(0, figures.Length).OrderByDescending(i => MathF.Abs(i - front)))
        {
            var isBehind = MathF.Abs(i - front) > 0.6f;
            var scale = (isBehind ? 0.46f : 0.56f) * unit;
            canvas.Save();
            canvas.Translate(width * middle + (i - front) * Step * unit - 250 * scale, (isBehind ? 22 : -18) * unit);
            canvas.Scale(scale);
            CardArt.DrawFigure(canvas, subjects[i]);
            canvas.Restore();
        }
    }
}
