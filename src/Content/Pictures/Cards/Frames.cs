/*
 * Paints a card's frame over whatever is already on the canvas, in units of the 500 × 700 field.
 * Draw picks a metal by rarity and an accent by element, then works from the bottom up: shadow on
 * the art, metal rim, lines, ornaments of the higher rarities, gems and finally the element's
 * emblem. Later layers cover parts of earlier ones, so their order matters. Outline also serves
 * CardPictures as the clip for card-sized pictures.
 */
using Content.Pictures.Interface;
using SkiaSharp;

namespace Content.Pictures.Cards;

/// <summary>The rim of a card: its metal tells the rarity, its sign and inner line the element. Spells have cut corners.</summary>
internal static class Frames
{
    private const int Width = CardArt.Width;
    private const int Height = CardArt.Height;
    private const float Rim = 17;
    private const float Radius = 30;

    /// <summary>What lies outside is not part of a card.</summary>
    public static SKPath Outline { get; } = Surfaces.Rounded(0, Width, Height, Radius);

    public static void Draw(SKCanvas canvas, Element element, Rarity rarity, bool isSpell = false)
    {
        // Ramps are read here at tones from 1, dark, to 9, light; fractions fall between two
        // tones.
        var metal = MetalOf(rarity);
        var accent = element == Element.None ? metal[6] : Palette.Of(element);
        // The edge of the window in which the art stays visible, 17 units in from the card's edge.
        using var inside = isSpell ? CutCorners(Rim, 44) : Surfaces.Rounded(Rim, Width, Height, Radius);
        DrawShade(canvas, inside);

        // The rim is the card's outline less the window, so the fill leaves the art untouched.
        using var rim = Outline.Op(inside, SKPathOp.Difference);
        // Light and dark tones alternate from the top right to the bottom left, which makes the
        // flat ring look like polished metal.
        using (var colors = SKShader.CreateLinearGradient(new SKPoint(Width, 0), new SKPoint(0, Height),
            [metal[8.5f], metal[4], metal[7], metal[3], metal[5.5f], metal[2]], [0, 0.2f, 0.42f, 0.6f, 0.8f, 1], SKShaderTileMode.Clamp))
            canvas.Fill(rim, colors);
        // The dark line is 7 wide and the accent on it 3.5, so 1.75 of dark shows on either side
        // and parts the accent from both rim and art.
        canvas.Line(inside, Palette.Night.Fade(0.75f), 7);
        canvas.Line(inside, accent, 3.5f);
        using (var edge = Surfaces.Rounded(1.5f, Width, Height, Radius))
            canvas.Line(edge, metal[9].Fade(0.65f), 2);

        // These comparisons rely on the order of Rarity's values. Corner pieces start at SR and
        // grow from 58 to 84 at LR, where the crest joins them.
        if (rarity >= Rarity.SR)
            DrawCorners(canvas, metal, accent, rarity >= Rarity.LR ? 84 : 58);
        if (rarity >= Rarity.LR)
            DrawCrest(canvas, metal, accent);
        DrawGems(canvas, rarity, metal, accent);
        // Drawn last, as it lies over the top left corner piece.
        if (element != Element.None)
            Emblems.DrawElement(canvas, element, 52, 52, 47);
    }

    /// <summary>
    /// SR and LR share one gold, so ornaments and gems have to tell them apart. There is no default
    /// arm: a value not listed here throws.
    /// </summary>
    private static Ramp MetalOf(Rarity rarity) => rarity switch
    {
        Rarity.N => new(SKColor.Parse("#2b3345"), SKColor.Parse("#6b778f"), SKColor.Parse("#bcc7db")),
        Rarity.HN => new(SKColor.Parse("#3d2418"), SKColor.Parse("#a86c45"), SKColor.Parse("#f5cda4")),
        Rarity.R => new(SKColor.Parse("#3a4660"), SKColor.Parse("#a5b6d3"), SKColor.Parse("#ffffff")),
        Rarity.None or Rarity.SR or Rarity.LR or Rarity.EX => new(SKColor.Parse("#5c3713"), SKColor.Parse("#d89a35"), SKColor.Parse("#fff2bd")),
    };

    /// <summary>
    /// Goes clockwise round the eight corners. With an inset of 17 and a cut of 44 the top edge
    /// runs from x = 61 to 439, and the right one starts at (483, 61).
    /// </summary>
    private static SKPath CutCorners(float inset, float cut)
    {
        var (right, bottom) = (Width - inset, Height - inset);
        return Drawing.Polygon(
            new(inset + cut, inset), new(right - cut, inset), new(right, inset + cut), new(right, bottom - cut),
            new(right - cut, bottom), new(inset + cut, bottom), new(inset, bottom - cut), new(inset, inset + cut));
    }

    /// <summary>The rim's shadow on the art.</summary>
    private static void DrawShade(SKCanvas canvas, SKPath inside)
    {
        canvas.Save();
        // The clip drops the outer half of the blurred stroke, so the shadow falls inwards from
        // the rim alone.
        canvas.ClipPath(inside, antialias: true);
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 9);
        using var paint = new SKPaint { Color = Palette.Night.Fade(0.85f), Style = SKPaintStyle.Stroke, StrokeWidth = 16, MaskFilter = blur, IsAntialias = true };
        canvas.DrawPath(inside, paint);
        canvas.Restore();
    }

    private static void DrawCorners(SKCanvas canvas, Ramp metal, SKColor accent, float size)
    {
        for (var corner = 0; corner < 4; corner++)
        {
            canvas.Save();
            // One drawing of the top left corner serves four times, mirrored about the card's
            // middle: corner 1 flips x, 2 flips y and 3 both, so x = 6 becomes 494.
            canvas.Scale(corner % 2 == 0 ? 1 : -1, corner < 2 ? 1 : -1, Width / 2f, Height / 2f);
            // The two arms reach to size + 20, which is 78 for SR and 104 for LR.
            using var leaf = Drawing.Polygon(new(6, 30), new(30, 6), new(size + 20, 6), new(size * 0.62f, 24), new(24, size * 0.62f), new(6, size + 20));
            using var upper = Drawing.Polygon(new(18, 18), new(30, 6), new(size + 20, 6), new(size * 0.62f, 24));
            canvas.Fill(leaf, metal[3.5f]);
            canvas.Fill(upper, metal[7.5f]);
            canvas.Line(leaf, metal[1], 1.5f);
            using var gem = Drawing.Polygon(new(32, 20), new(44, 32), new(32, 44), new(20, 32));
            canvas.Fill(gem, accent.Lighter(0.35f));
            canvas.Line(gem, metal[1], 1.5f);
            canvas.Restore();
        }
    }

    private static void DrawCrest(SKCanvas canvas, Ramp metal, SKColor accent)
    {
        for (var side = -1; side <= 1; side += 2)
        {
            canvas.Save();
            // Mirrors the right wing about x = 250. The left one gets a darker tone, as if the
            // light came from the right, where the rim is brightest too.
            canvas.Scale(side, 1, Width / 2f, 0);
            using var wing = Drawing.Polygon(new(250, 4), new(350, 4), new(320, 22), new(292, 22), new(276, 36), new(250, 44));
            canvas.Fill(wing, metal[side > 0 ? 7 : 4.5f]);
            canvas.Line(wing, metal[1], 1.5f);
            canvas.Restore();
        }

        // Covers the seam where the wings meet.
        using var gem = Drawing.Polygon(new(250, 4), new(266, 20), new(250, 38), new(234, 20));
        canvas.Fill(gem, accent.Lighter(0.4f));
        canvas.Line(gem, metal[1], 1.5f);
    }

    /// <summary>As many stones as the rarity has steps.</summary>
    private static void DrawGems(SKCanvas canvas, Rarity rarity, Ramp metal, SKColor accent)
    {
        // The cap at 5 keeps the row short for higher values. Half the plate's upper edge is 13
        // for each gem plus 14: five gems give 79, so the edge runs from 171 to 329.
        var count = Math.Min((int)rarity, 5);
        var half = count * 13 + 14;
        using var plate = Drawing.Polygon(new(250 - half - 14, 697), new(250 - half, 672), new(250 + half, 672), new(250 + half + 14, 697));
        canvas.Fill(plate, metal[3]);
        canvas.Line(plate, metal[7], 1.5f);
        for (var i = 0; i < count; i++)
        {
            // Centres the row on x = 250 in steps of 26: two gems stand at 237 and 263, three at
            // 224, 250 and 276. Dividing by 2f keeps the half step of even counts.
            var x = 250 + (i - (count - 1) / 2f) * 26;
            using var gem = Drawing.Polygon(new(x, 675), new(x + 9, 685), new(x, 695), new(x - 9, 685));
            canvas.Fill(gem, Tint.Mix(accent, SKColors.White, 0.35f));
            canvas.Line(gem, Palette.Night, 1.5f);
        }
    }
}
