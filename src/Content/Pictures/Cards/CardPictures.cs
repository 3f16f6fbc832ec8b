/*
 * Draws the art of a card or shield once and encodes it twice: framed, as a file for each
 * printing, and for a bundle, where the frame is left out unless the rarity is EX. Cards that are
 * no spells also get a bust and a small face plate, which CardArt draws anew. MakeCards and
 * MakeShields draw in parallel but fill their bundles in table order. Card-sized pictures go
 * through OnCard, so their drawing code works in units of the 500 × 700 field, whatever the
 * encoded size.
 */
using Content.Building;
using Content.Pictures.Interface;
using Content.Master;
using Engine;
using SkiaSharp;

namespace Content.Pictures.Cards;

/// <summary>Everything that shows a card or shield, from one drawing of each.</summary>
internal static class CardPictures
{
    /// <summary>Cards are drawn on a field of 500 × 700 and shown smaller.</summary>
    private const float Scale = 0.8f;
    /// <summary>
    /// 500 × 0.8 gives 400 and 700 × 0.8 gives 560, the size of an encoded card in pixels.
    /// </summary>
    private const int Width = (int)(CardArt.Width * Scale);
    private const int Height = (int)(CardArt.Height * Scale);
    private const int PlateSize = 160;

    private static readonly SKSamplingOptions smooth = new(SKCubicResampler.Mitchell);

    public static void MakeCards(Output output)
    {
        // ToList finishes the drawing before the first bundle is begun. Spells carry empty arrays
        // for plate and portrait, which the loop below passes over.
        var cards = SourceTable.Cards.AsParallel().AsOrdered().Select(card =>
        {
            using var art = Draw(card.Subject);
            void DrawFrame(SKCanvas canvas) => Frames.Draw(canvas, card.Element, card.Rarity, card.IsSpell);
            WriteWhole(output, "card", art, card.Printings, DrawFrame);
            return (Card: card, Art: ArtFile(art, card.Rarity, DrawFrame), Plate: card.IsSpell ? [] : PlateFile(card.Subject), Portrait: card.IsSpell ? [] : PortraitFile(card.Subject));
        }).ToList();

        var pictures = new BundleWriter();
        var plates = new BundleWriter();
        var portraits = new BundleWriter();
        pictures.AddPicture("99999", Unknown());
        // The first card of the table lends its portrait, so it has to be one that is no spell.
        portraits.AddPicture("fallback_image", cards[0].Portrait);
        foreach (var (card, art, plate, portrait) in cards)
        {
            // Art is filed under ten times the card's number, plates and portraits under the
            // number itself: 1234 gives "12340" and "1234".
            pictures.AddPicture(Name(card.BaseId * 10), art);
            if (card.IsSpell)
                continue;
            plates.AddPicture(Name(card.BaseId), plate);
            portraits.AddPicture(Name(card.BaseId), portrait);
        }

        output.WriteBundle("tex_cards", pictures);
        output.WriteBundle("tex_avatars", plates);
        output.WriteBundle("tex_rankingicon", plates);
        output.WriteBundle("tex_charaimages", portraits);
    }

    public static void MakeShields(Output output)
    {
        var pictures = new BundleWriter();
        pictures.AddPicture("99999", Unknown());
        // The loop pulls from the parallel query, so shields are drawn side by side while pictures
        // are added one at a time.
        foreach (var (id, file) in SourceTable.Shields.AsParallel().AsOrdered().Select(shield =>
        {
            using var art = Draw(shield.Subject);
            void DrawFrame(SKCanvas canvas) => Frames.Draw(canvas, Element.None, shield.Rarity);
            WriteWhole(output, "shield", art, shield.Printings, DrawFrame);
            return (shield.BaseId * 10, ArtFile(art, shield.Rarity, DrawFrame));
        }))
            pictures.AddPicture(Name(id), file);
        output.WriteBundle("tex_shields", pictures);
    }

    /// <summary>A picture of a card's size and outline, drawn on the field of 500 × 700.</summary>
    public static byte[] OnCard(Func<int, int, Action<SKCanvas>, byte[]> encode, Action<SKCanvas> draw) => encode(Width, Height, canvas =>
    {
        // The scale has to come first: the outline and whatever the caller draws are both given in
        // units of the field.
        canvas.Scale(Scale);
        canvas.ClipPath(Frames.Outline, antialias: true);
        draw(canvas);
    });

    private static string Name(int id) => id.ToString(System.Globalization.CultureInfo.InvariantCulture);

    private static SKImage Draw(Subject subject) => Drawing.Draw(CardArt.Width, CardArt.Height, canvas => CardArt.Draw(canvas, subject));

    /// <summary>What the game shows below a frame. The rarity EX has a clear one, and its own in the art, where foil and grey reach it.</summary>
    private static byte[] ArtFile(SKImage art, Rarity rarity, Action<SKCanvas> drawFrame) => OnCard(PictureFile.Photo, canvas =>
    {
        canvas.DrawImage(art, 0, 0, smooth);
        if (rarity == Rarity.EX)
            drawFrame(canvas);
    });

    /// <summary>
    /// The bust is clear down to y = 480 and has faded out at 690, just above the card's lower
    /// edge.
    /// </summary>
    private static byte[] PortraitFile(Subject subject) => OnCard(PictureFile.Photo, canvas => CardArt.DrawBust(canvas, subject, 480));

    /// <summary>The face alone, before a plain ground.</summary>
    private static byte[] PlateFile(Subject subject) => PictureFile.Photo(PlateSize, PlateSize, canvas =>
    {
        const float Field = 410;
        using var rim = Surfaces.Rounded(2, PlateSize, PlateSize, 28);
        canvas.Save();
        canvas.ClipPath(rim, antialias: true);
        // The clip above is in pixels, so it precedes the scale. From here 410 units of the field
        // fill 160 pixels, and the shift by -45 and -105 shows x from 45 to 455 and y from 105 to
        // 515.
        canvas.Scale(PlateSize / Field);
        canvas.Translate((Field - CardArt.Width) / 2, -105);
        CardArt.DrawFace(canvas, subject);
        canvas.Restore();
        // After Restore neither clip nor scale applies, so the line is 4 pixels wide and keeps its
        // outer half.
        canvas.Line(rim, Palette.Of(subject.Rarity).Lighter(0.15f), 4);
    });

    /// <summary>The card with its frame, as web pages and full views show it.</summary>
    private static void WriteWhole(Output output, string kind, SKImage art, IEnumerable<Printing> printings, Action<SKCanvas> drawFrame)
    {
        // Encoded once, since the printings differ only in the name of their file.
        var file = OnCard(PictureFile.Png, canvas =>
        {
            canvas.DrawImage(art, 0, 0, smooth);
            drawFrame(canvas);
        });
        foreach (var printing in printings)
            output.Write($"pictures/{kind}/{printing.Id}.png", file);
    }

    /// <summary>What stands in for art that is missing.</summary>
    private static byte[] Unknown() => OnCard(PictureFile.Photo, canvas =>
    {
        canvas.Clear(Palette.Slate);
        Icons.Draw(canvas, "help", 170, 270, 160, Palette.Edge);
    });
}
