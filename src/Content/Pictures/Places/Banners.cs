using Content.Pictures.Cards;
using SkiaSharp;

namespace Content.Pictures.Places;

/// <summary>Wide pictures in which some figures stand in the land of an element, for offers, chapters and events.</summary>
internal static class Banners
{
    public const int Width = 680;
    public const int Height = 260;

    /// <param name="canvas">Where to draw.</param>
    /// <param name="seed">Settles colours and shapes.</param>
    /// <param name="element">Chooses the land.</param>
    /// <param name="figures">From the left to the right; the one in the middle stands in front.</param>
    public static void Draw(SKCanvas canvas, int seed, Element element, params string[] figures)
    {
        var subjects = Array.ConvertAll(figures, figure => new Subject(seed + figure.Length, figure, element, Rarity.R));
        var dice = new Random(seed);
        var look = Look.Choose(subjects[0], dice);
        canvas.Save();
        canvas.Scale(Width / (float)CardArt.Width);
        canvas.Translate(0, -250);
        Scenery.Draw(canvas, element, look, dice);
        canvas.Restore();
        canvas.Glow(Width / 2f, Height / 2f, Width * 0.4f, look.Glow.Fade(0.5f));

        var middle = (figures.Length - 1) / 2f;
        foreach (var i in Enumerable.Range(0, figures.Length).OrderByDescending(i => MathF.Abs(i - middle)))
        {
            var isBehind = MathF.Abs(i - middle) > 0.6f;
            var scale = isBehind ? 0.46f : 0.56f;
            canvas.Save();
            canvas.Translate(Width / 2f + (i - middle) * 190 - 250 * scale, isBehind ? 22 : -18);
            canvas.Scale(scale);
            CardArt.DrawFigure(canvas, subjects[i]);
            canvas.Restore();
        }
    }
}
