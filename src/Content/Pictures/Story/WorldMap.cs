using Content.Pictures.Cards;
using SkiaSharp;

namespace Content.Pictures.Story;

/// <summary>The world as a sheet that was folded in three both ways, and the scroll of the story's board.</summary>
internal static class WorldMap
{
    public const int Size = 1500;
    public const int PaperWidth = 160;
    public const int PaperHeight = 584;
    public const int RollerWidth = 60;

    private const int Field = Size / 3;

    private static readonly SKColor paper = SKColor.Parse("#e9dcc0");
    private static readonly SKColor ink = SKColor.Parse("#6b5238");

    /// <summary>From the north-west, row by row: the colour of each field, how many peaks it has, and its landmark.</summary>
    private static readonly (string Tint, int Peaks, string? Landmark, Element Element)[] fields =
    [
        ("#b9d4ea", 26, null, Element.Water), ("#e4f0fa", 14, "tower", Element.Water), ("#a9b4e0", 26, null, Element.Dark),
        ("#d98a62", 16, "flame", Element.Fire), ("#a8cfa4", 6, "windmill", Element.Light), ("#7fb6cf", 3, "ship", Element.Water),
        ("#c3d68a", 8, "treant", Element.Light), ("#ecd489", 6, "gate", Element.Light), ("#b79ccf", 16, "lighthouse", Element.Dark),
    ];

    public static void Draw(SKCanvas canvas)
    {
        var dice = new Random(9);
        canvas.Clear(paper);
        foreach (var (i, field) in fields.Index())
        {
            canvas.Save();
            canvas.Translate(i % 3 * Field, i / 3 * Field);
            canvas.ClipRect(SKRect.Create(Field, Field));
            DrawField(canvas, dice, Tint.Mix(paper, SKColor.Parse(field.Tint), 0.75f), field.Peaks);
            if (field.Landmark is { } landmark)
            {
                canvas.Translate(Field / 2f - 70, 100);
                canvas.Scale(0.28f);
                CardArt.DrawFigure(canvas, new Subject(i, landmark, field.Element, Rarity.R));
            }

            canvas.Restore();
        }

        for (var at = 0; at <= Size; at += Field)
        {
            using var creases = Drawing.Path($"M{at} 0V{Size} M0 {at}H{Size}");
            canvas.Line(creases, paper.Lighter(0.5f).Fade(0.7f), at % Size == 0 ? 36 : 12);
            canvas.Line(creases, ink.Fade(0.45f), 3);
        }
    }

    /// <summary>One fold of the scroll; it repeats sideways.</summary>
    public static void DrawPaper(SKCanvas canvas)
    {
        const int Half = PaperWidth / 2;
        canvas.Facet(paper, new(-1, 0), new(Half + 1, 8), new(Half + 1, PaperHeight), new(-1, PaperHeight - 8));
        canvas.Facet(paper.Darker(0.05f), new(Half, 8), new(PaperWidth + 1, 0), new(PaperWidth + 1, PaperHeight - 8), new(Half, PaperHeight));
    }

    public static void DrawRoller(SKCanvas canvas)
    {
        using var rod = new SKPaint { Color = ink, IsAntialias = true };
        canvas.DrawRoundRect(16, 0, RollerWidth - 32, PaperHeight, 10, 10, rod);
        using var roll = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, 0), new(RollerWidth, 0), [paper.Darker(0.3f), paper.Lighter(0.4f), paper.Darker(0.4f)], SKShaderTileMode.Clamp) };
        canvas.DrawRect(0, 12, RollerWidth, PaperHeight - 24, roll);
    }

    private static void DrawField(SKCanvas canvas, Random dice, SKColor ground, int peaks)
    {
        Places.Backgrounds.DrawMesh(canvas, dice, 110, 0.03f, _ => ground);
        foreach (var y in Enumerable.Range(0, peaks).Select(_ => dice.Next(80, Field - 20)).Order())
        {
            var (x, size) = (dice.Next(50, Field - 50), 22 + dice.Next(26));
            canvas.Facet(ground.Lighter(0.35f), new(x - size, y), new(x, y - size * 1.3f), new(x + size * 0.15f, y + 6));
            canvas.Facet(Tint.Mix(ground, ink, 0.35f), new(x + size * 0.15f, y + 6), new(x, y - size * 1.3f), new(x + size, y));
        }
    }
}
