using Content.Pictures.Interface;
using SkiaSharp;

namespace Content.Pictures.Rewards;

/// <summary>The green seal on a day that was received and on a mission that is done.</summary>
internal sealed class StampSprites : ISpriteSet
{
    private const int Size = 120;
    private const float Middle = Size / 2f;

    public string[] Sources => ["Pictures/Rewards/StampSprites.cs"];

    public IEnumerable<SpriteRecipe> Sprites => [new("home/stamp", Size, Draw)];

    private static void Draw(SKCanvas canvas)
    {
        var ink = Palette.Good;
        canvas.RotateDegrees(-14, Middle, Middle);
        canvas.Circle(Middle, Middle, 55, Palette.Night.Fade(0.45f));
        canvas.Circle(Middle, Middle, 55, ink, 6);
        canvas.Circle(Middle, Middle, 46, ink, 1.5f);
        using var tick = Drawing.Path("M36 62 L53 79 L85 43");
        canvas.Line(tick, ink.Lighter(0.15f), 11);
    }
}
