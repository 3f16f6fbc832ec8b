using System.Numerics;
using Content.Pictures.Interface;
using SkiaSharp;

namespace Content.Pictures.Lessons;

/// <summary>The arrow of the lessons. It must not be taken for the golden one over the unit that acts.</summary>
internal sealed class LessonParts : ISpriteSet
{
    public string[] Sources => ["Pictures/Lessons"];

    public IEnumerable<SpriteRecipe> Sprites => [new("lesson/arrow", 76, 88, Vector4.Zero, DrawArrow)];

    private static void DrawArrow(SKCanvas canvas)
    {
        using var outline = Drawing.Polygon(new(24, 7), new(52, 7), new(52, 40), new(68, 40), new(38, 80), new(8, 40), new(24, 40));
        canvas.Line(outline, Palette.Night, 11);
        canvas.Line(outline, SKColors.White, 6);
        canvas.Fill(outline, new SKColor(255, 122, 69));
        canvas.Facet(new SKColor(222, 84, 44), new(38, 7), new(52, 7), new(52, 40), new(68, 40), new(38, 80));
    }
}
