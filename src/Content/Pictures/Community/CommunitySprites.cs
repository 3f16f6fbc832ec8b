/*
 * Supplies five sprites as recipes that draw when their canvas is handed to them. Stars and medals
 * share DrawRosette, which builds a ring of tips and notches and shades one half of each tip; a
 * medal then covers the middle with a disc and its number.
 */
using Content.Pictures.Interface;
using SkiaSharp;

namespace Content.Pictures.Community;

/// <summary>The stars of reviews and the medals of rankings, folded from paper.</summary>
internal sealed class CommunitySprites : ISpriteSet
{
    private const int Size = 80;
    private const float Middle = Size / 2f;

    public string[] Sources => ["Pictures/Community/CommunitySprites.cs"];

    public IEnumerable<SpriteRecipe> Sprites =>
    [
        new("star/on", Size, canvas => DrawStar(canvas, Palette.Gold)),
        new("star/off", Size, canvas => DrawStar(canvas, Palette.Edge)),
        new("star/half", Size, DrawHalfStar),
        .. new[] { Palette.Gold, Palette.Silver, Palette.Bronze }.Select((metal, i) => new SpriteRecipe($"place/{i + 1}", Size, canvas => DrawMedal(canvas, i + 1, metal))),
    ];

    /// <summary>
    /// The middle sits 3 lower because a five-pointed star reaches 40 up but only about 32 down;
    /// this leaves margins of 3 and 4.6.
    /// </summary>
    private static void DrawStar(SKCanvas canvas, SKColor color) => DrawRosette(canvas, new(Middle, Middle + 3), 5, 40, 19, color);

    private static void DrawHalfStar(SKCanvas canvas)
    {
        DrawStar(canvas, Palette.Edge);
        // The clip starts at the origin and is 40 wide, so the gold star covers the left half of
        // the grey one.
        canvas.ClipRect(SKRect.Create(Middle, Size));
        DrawStar(canvas, Palette.Gold);
    }

    private static void DrawMedal(SKCanvas canvas, int place, SKColor metal)
    {
        DrawRosette(canvas, new(Middle, Middle), 9, 39, 30, metal);
        canvas.Circle(Middle, Middle, 24, metal.Darker(0.75f));
        canvas.Circle(Middle, Middle, 24, metal.Lighter(0.5f), 1.5f);
        Letters.Draw(canvas, $"{place}", Middle, Middle, 24, metal.Lighter(0.5f), 5);
    }

    /// <summary>Points around a middle, each creased into a lit and a shaded half.</summary>
    private static void DrawRosette(SKCanvas canvas, SKPoint middle, int points, float outer, float inner, SKColor color)
    {
        // Corners go clockwise from the top, tips at even indices and notches at odd ones. Five
        // points give ten corners, 36 degrees apart.
        var corners = Enumerable.Range(0, 2 * points)
            .Select(i => middle + new SKPoint(MathF.Sin(i * MathF.PI / points) * (i % 2 == 0 ? outer : inner), -MathF.Cos(i * MathF.PI / points) * (i % 2 == 0 ? outer : inner)))
            .ToArray();
        using var outline = Drawing.Polygon(corners);
        canvas.Fill(outline, color.Lighter(0.15f));
        for (var i = 0; i < corners.Length; i += 2)
        {
            using var shaded = Drawing.Polygon(middle, corners[i], corners[i + 1]);
            canvas.Fill(shaded, color.Darker(0.2f));
        }
    }
}
