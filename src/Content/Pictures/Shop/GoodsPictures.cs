using Content.Pictures.Cards;
using Content.Pictures.Places;
using SkiaSharp;

namespace Content.Pictures.Shop;

/// <summary>Packs, boxes and decks as things of folded paper. Each fills a square of <see cref="Size"/>.</summary>
internal static class GoodsPictures
{
    public const int Size = 400;

    private const int Width = CardArt.Width;
    private const int Height = CardArt.Height;
    private const float Seam = 70;

    private static readonly Ramp gold = new(SKColor.Parse("#5a3a1c"), SKColor.Parse("#d29a3f"), SKColor.Parse("#fff0b8"));

    public static void DrawPack(SKCanvas canvas, Motif motif) => Place(canvas, 200, 196, 0.43f, -6, () => DrawWrapper(canvas, motif));

    public static void DrawPackForTicket(SKCanvas canvas, Motif motif)
    {
        Place(canvas, 172, 190, 0.41f, -9, () => DrawWrapper(canvas, motif));
        Place(canvas, 272, 296, 0.56f, 14, () => Figure.Read("items/ticket").Draw(canvas, Look.Choose(motif.Hero with { Element = Element.Fire }, new Random(2)).Materials));
    }

    /// <summary>Packs that stand in an open box.</summary>
    public static void DrawBox(SKCanvas canvas, Motif motif)
    {
        foreach (var side in (int[])[-1, 1, 0])
            Place(canvas, 200 + side * 78, 196 + Math.Abs(side) * 20, 0.35f, side * 14, () => DrawWrapper(canvas, motif));
        Place(canvas, 200, 314, 0.6f, 0, () =>
        {
            canvas.Facet(gold[3], new(-20, 220), new(250, 280), new(250, 470), new(20, 450));
            canvas.Facet(gold[6], new(520, 220), new(250, 280), new(250, 470), new(480, 450));
            canvas.Facet(gold[5], new(-20, 220), new(250, 280), new(20, 300));
            canvas.Facet(gold[8], new(520, 220), new(250, 280), new(480, 300));
            canvas.Circle(250, 366, 74, Palette.Ink);
            Logo.DrawLeaves(canvas, 250, 366, 66);
        });
    }

    /// <summary>A pile of cards with the hero on top.</summary>
    public static void DrawDeck(SKCanvas canvas, Motif motif)
    {
        for (var below = 4; below > 0; below--)
            Place(canvas, 182 + below * 11, 190 + below * 4, 0.43f, -8 + below * 4, () => DrawCard(canvas, null));
        Place(canvas, 178, 190, 0.43f, -8, () => DrawCard(canvas, motif.Hero));
    }

    /// <summary>Cards spread like a fan.</summary>
    public static void DrawFan(SKCanvas canvas, params Subject[] cards)
    {
        foreach (var (i, card) in cards.Index())
        {
            var way = i / (cards.Length - 1f) * 2 - 1;
            Place(canvas, 200 + way * 84, 184 + way * way * 22, 0.31f, way * 19, () => DrawCard(canvas, card));
        }
    }

    /// <summary>The back of a card, on a card's field.</summary>
    public static void DrawBack(SKCanvas canvas)
    {
        SKPoint[] rim = [new(0, 0), new(250, 0), new(500, 0), new(500, 350), new(500, 700), new(250, 700), new(0, 700), new(0, 350)];
        float[] shades = [0.3f, 0.05f, 0.2f, 0.4f, 0.25f, 0.55f, 0.42f, 0.6f];
        for (var i = 0; i < rim.Length; i++)
            canvas.Facet(SKColor.Parse("#2f4478").Darker(shades[i]), new(250, 350), rim[i], rim[(i + 1) % rim.Length]);
        using var border = Interface.Surfaces.Rounded(22, Width, Height, 14);
        using var diamond = Drawing.Polygon(new(250, 60), new(452, 350), new(250, 640), new(48, 350));
        canvas.Line(border, gold[6], 7);
        canvas.Fill(diamond, Palette.Night.Fade(0.55f));
        canvas.Line(diamond, gold[5], 4);
        canvas.Glow(250, 350, 200, Palette.Gold.Fade(0.3f));
        Logo.DrawLeaves(canvas, 250, 350, 138);
    }

    /// <summary>Draws on a card's field, which is set down with a shadow.</summary>
    private static void Place(SKCanvas canvas, float x, float y, float scale, float degrees, Action draw)
    {
        using var shadow = SKImageFilter.CreateDropShadow(0, 4, 6, 6, Palette.Night.Fade(0.7f));
        using var paint = new SKPaint { ImageFilter = shadow };
        canvas.SaveLayer(paint);
        canvas.Translate(x, y);
        canvas.RotateDegrees(degrees);
        canvas.Scale(scale);
        canvas.Translate(-Width / 2f, -Height / 2f);
        draw();
        canvas.Restore();
    }

    /// <summary>Without a subject it lies face down.</summary>
    private static void DrawCard(SKCanvas canvas, Subject? subject)
    {
        canvas.ClipPath(Frames.Outline, antialias: true);
        if (subject is null)
        {
            DrawBack(canvas);
            return;
        }

        CardArt.Draw(canvas, subject);
        Frames.Draw(canvas, subject.Element, subject.Rarity);
    }

    /// <summary>Printed paper, folded around the cards and pleated at both ends.</summary>
    private static void DrawWrapper(SKCanvas canvas, Motif motif)
    {
        canvas.Save();
        canvas.ClipRect(new SKRect(0, 0, Width, Height), antialias: true);
        CardArt.Draw(canvas, motif.Hero);
        canvas.Facet(Palette.Night.Fade(0.45f), new(0, 0), new(44, 60), new(44, 640), new(0, 700));
        canvas.Facet(SKColors.White.Fade(0.2f), new(500, 0), new(456, 60), new(456, 640), new(500, 700));
        canvas.Facet(Palette.Night.Fade(0.82f), new(0, 590), new(500, 590), new(500, 650), new(0, 650));
        canvas.Circle(250, 620, 66, Palette.Night);
        Logo.DrawLeaves(canvas, 250, 620, 56);
        canvas.Restore();

        const int Pleats = 16;
        for (var i = 0; i < Pleats; i++)
        {
            var (left, right) = (i * Width / (float)Pleats, (i + 1) * Width / (float)Pleats);
            var (near, far) = i % 2 == 0 ? (Seam - 20, Seam) : (Seam, Seam - 20);
            var tone = gold[i % 2 == 0 ? 4 : 7];
            canvas.Facet(tone, new(left, -near), new(right, -far), new(right, 12), new(left, 12));
            canvas.Facet(tone, new(left, Height + near), new(right, Height + far), new(right, Height - 12), new(left, Height - 12));
        }
    }
}
