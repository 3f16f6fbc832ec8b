/*
 * Declares one bundle with a banner for each of the four elements, named after the element in
 * lower case, such as starter/light. Starter has the scene drawn inside rounded corners and then
 * strokes the rim in the element's colour.
 */
using Content.Building;
using Content.Pictures.Places;
using SkiaSharp;
using static Content.Pictures.NamedPicture;
using static Content.Pictures.PictureSteps;

namespace Content.Pictures.Decks;

/// <summary>The banners of the four starter decks.</summary>
internal sealed class DeckSteps : IStepSet
{
    private const int Width = 820;
    private const int Height = 295;
    private const int Corner = 30;

    public IEnumerable<Step> Steps =>
    [
        Bundle("tex_starterdecks", ["Pictures/Decks"], () =>
        [
            Starter(Element.Light, "lion"), Starter(Element.Dark, "wolf"), Starter(Element.Fire, "dragon"), Starter(Element.Water, "kraken"),
        ]),
    ];

    private static NamedPicture Starter(Element element, string figure) => Exact($"starter/{element.ToString().ToLowerInvariant()}", Width, Height, canvas =>
    {
        using var corners = new SKRoundRect(new SKRect(2, 2, Width - 2, Height - 2), Corner);
        canvas.Save();
        canvas.ClipRoundRect(corners, antialias: true);
        Banners.DrawWithWords(canvas, Width, Height, (int)element, element, [figure]);
        // The clip has to go before the rim is drawn: its 4 wide line is centred on the corners'
        // outline and would lose its outer half.
        canvas.Restore();
        using var rim = new SKPaint { IsStroke = true, StrokeWidth = 4, IsAntialias = true, Color = Palette.Of(element) };
        canvas.DrawRoundRect(corners, rim);
    });
}
