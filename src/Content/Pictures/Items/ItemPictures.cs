using Content.Pictures.Cards;
using SkiaSharp;

namespace Content.Pictures.Items;

/// <summary>Small things that players own or win, folded like the figures on cards.</summary>
internal static class ItemPictures
{
    public const int Size = 192;

    /// <summary>A picture of a figure alone; see <see cref="Draw"/>.</summary>
    public static NamedPicture Thing(string name, string figure, Element element, SKRect? field = null) =>
        NamedPicture.Exact(name, Size, Size, canvas => Draw(canvas, figure, element, field));

    /// <summary>A figure alone, in the middle of a clear square.</summary>
    /// <param name="canvas">Where to draw.</param>
    /// <param name="figure">The figure's file.</param>
    /// <param name="element">Chooses the colours.</param>
    /// <param name="field">What fills the square; the figure itself unless it is given.</param>
    public static void Draw(SKCanvas canvas, string figure, Element element, SKRect? field = null)
    {
        const float Margin = 10;
        var thing = Figure.Read(figure);
        var bounds = field ?? thing.Bounds;
        using var shadow = SKImageFilter.CreateDropShadow(0, 3, 4, 4, Palette.Night.Fade(0.6f));
        using var paint = new SKPaint { ImageFilter = shadow };
        canvas.SaveLayer(paint);
        canvas.Translate(Size / 2f, Size / 2f);
        canvas.Scale((Size - 2 * Margin) / Math.Max(bounds.Width, bounds.Height));
        canvas.Translate(-bounds.MidX, -bounds.MidY);
        thing.Draw(canvas, Look.Choose(new Subject(1, figure, element, Rarity.N), new Random(2)).Materials);
        canvas.Restore();
    }
}
