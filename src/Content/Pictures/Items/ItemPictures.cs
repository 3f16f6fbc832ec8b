using Content.Pictures.Cards;
using SkiaSharp;

namespace Content.Pictures.Items;

/// <summary>Small things that players own or win, folded like the figures on cards.</summary>
internal static class ItemPictures
{
    public const int Size = 192;

    /// <summary>Rewards by their kind.</summary>
    public static IReadOnlyDictionary<string, (string Figure, Element Element)> Rewards { get; } = new Dictionary<string, (string Figure, Element Element)>
    {
        ["001"] = ("items/card_back", Element.Dark),
        ["002"] = ("heater", Element.Water),
        ["003"] = ("items/scroll", Element.Fire),
        ["004"] = ("buckler+sun", Element.Light),
        ["005"] = ("items/gem", Element.Water),
        ["006"] = ("sun", Element.Light),
        ["008"] = ("items/mat", Element.Dark),
        ["009"] = ("items/coin", Element.Light),
        ["090"] = ("items/gem", Element.Fire),
        ["100"] = ("items/treasure", Element.Light),
        ["101"] = ("key", Element.Water),
        ["102"] = ("items/ticket", Element.Fire),
    };

    /// <summary>Treasure boxes from wood to crystal, by the number of their art.</summary>
    public static IReadOnlyDictionary<string, Element> Boxes { get; } = new Dictionary<string, Element>
    {
        ["1009101"] = Element.Fire,
        ["1009102"] = Element.Water,
        ["1009103"] = Element.Dark,
        ["1009104"] = Element.Light,
    };

    /// <summary>The part of the card's field that a chest takes up with its lid open, so that its parts fit onto each other.</summary>
    public static SKRect ChestField { get; } = new(70, 140, 430, 530);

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
