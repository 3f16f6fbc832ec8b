using SkiaSharp;

namespace Content.Pictures.Places;

/// <summary>A bird of folded paper in two parts, so that it can beat its wings.</summary>
internal static class Crane
{
    public const int Width = 128;
    public const int Height = 96;

    private static readonly SKColor paper = SKColor.Parse("#f4efe2");

    public static void DrawBody(SKCanvas canvas)
    {
        canvas.Facet(paper.Darker(0.3f), new(44, 58), new(8, 26), new(36, 66));
        canvas.Facet(paper.Darker(0.08f), new(84, 58), new(108, 18), new(96, 62));
        canvas.Facet(paper.Darker(0.2f), new(108, 18), new(124, 32), new(105, 28));
        canvas.Facet(paper, new(34, 56), new(66, 44), new(98, 58), new(66, 62));
        canvas.Facet(paper.Darker(0.26f), new(34, 56), new(66, 62), new(98, 58), new(66, 76));
    }

    /// <summary>It stands on the middle of the lower edge.</summary>
    public static void DrawWing(SKCanvas canvas)
    {
        canvas.Facet(paper.Darker(0.04f), new(40, 96), new(66, 96), new(44, 2));
        canvas.Facet(paper.Darker(0.2f), new(66, 96), new(88, 96), new(44, 2));
    }
}
