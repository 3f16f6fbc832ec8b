/*
 * Gives the atlas a band for each element, six coloured tags and one round sign, as recipes of
 * name, size, border and drawing. Reading Sprites builds new recipes but draws nothing: the
 * delegates run later, when InterfaceAtlas calls them with a canvas already scaled to the recipe's
 * units. Bands follow the Element enum, so a new element gets one without a change here.
 */
using System.Numerics;
using SkiaSharp;

namespace Content.Pictures.Interface;

/// <summary>The colours of a card's page: the band of its element behind the name, and a tag for each kind of skill; and the sign of starters' printings.</summary>
internal sealed class CardMarks : ISpriteSet
{
    private const int BandWidth = 160;
    private const int BandHeight = 64;
    private const int TagWidth = 56;
    private const int TagHeight = 40;
    private const int SignSize = 96;

    public string[] Sources => ["Pictures/Interface/CardMarks.cs"];

    public IEnumerable<SpriteRecipe> Sprites =>
    [
        .. Enum.GetValues<Element>().Select(element =>
            new SpriteRecipe("band/" + element.ToString().ToLowerInvariant(), BandWidth, BandHeight, new Vector4(20, 0, 20, 0), canvas => DrawBand(canvas, Palette.Of(element)))),
        Tag("open", Palette.Gold),
        Tag("auto", Palette.Of(Element.Water)),
        Tag("counter", Palette.Of(Element.Dark)),
        Tag("action", Palette.Of(Element.Fire)),
        Tag("break", Palette.Jade),
        Tag("text", Palette.Haze),
        new("card/starter", SignSize, DrawSprout),
    ];

    private static void DrawSprout(SKCanvas canvas)
    {
        // The outline is 5 wide and centred on a circle 3 inside the edge, so it reaches 2.5
        // outwards and stays within the picture.
        using var ground = Surfaces.Rounded(3, SignSize, SignSize, SignSize / 2);
        canvas.Fill(ground, Palette.Night);
        canvas.Line(ground, Palette.Jade, 5);
        using var stem = Drawing.Path("M48 80 V48");
        canvas.Line(stem, Palette.Jade, 7);
        using var left = Drawing.Path("M48 62 C28 62 17 50 17 31 C37 31 48 42 48 62 Z");
        canvas.Fill(left, Palette.Gold);
        using var right = Drawing.Path("M48 54 C48 32 60 20 80 20 C80 42 68 54 48 54 Z");
        canvas.Fill(right, Palette.Jade);
    }

    private static void DrawBand(SKCanvas canvas, SKColor color)
    {
        // An inset of 1 and corners of 14 end 15 units in, so the side borders of 20 keep them out
        // of the part that stretches.
        using var body = Surfaces.Rounded(1, BandWidth, BandHeight, 14);
        using var colors = SKShader.CreateLinearGradient(SKPoint.Empty, new SKPoint(BandWidth, 0), [color.Fade(0.5f), color.Fade(0.08f)], SKShaderTileMode.Clamp);
        canvas.Fill(body, colors);
        canvas.Line(body, color.Fade(0.7f), 1.5f);
    }

    /// <summary>A strip of paper with one corner folded over.</summary>
    private static SpriteRecipe Tag(string name, SKColor color) => new("skill/" + name, TagWidth, TagHeight, new Vector4(10, 0, 16, 0), canvas =>
    {
        // The fold takes the right 12 units and the round corners the left 8. Borders of 16 and 10
        // hold them whole and leave 56 - 16 - 10 = 30 units to stretch.
        using var body = Drawing.Path("M8 0 H44 L56 12 V32 Q56 40 48 40 H8 Q0 40 0 32 V8 Q0 0 8 0 Z");
        using var colors = Drawing.Downwards(0, TagHeight, color.Darker(0.12f), color.Darker(0.38f));
        canvas.Fill(body, colors);
        using var fold = Drawing.Path("M44 0 L56 12 H44 Z");
        canvas.Fill(fold, color.Lighter(0.45f));
    });
}
