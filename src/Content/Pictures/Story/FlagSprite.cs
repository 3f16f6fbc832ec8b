using Content.Pictures.Interface;
using SkiaSharp;

namespace Content.Pictures.Story;

/// <summary>The folded flag on a place of the map where the story has been.</summary>
internal sealed class FlagSprite : ISpriteSet
{
    private static readonly SKColor cloth = Palette.Danger;
    private static readonly SKColor wood = SKColor.Parse("#6b5238");

    public string[] Sources => ["Pictures/Story/FlagSprite.cs"];

    public IEnumerable<SpriteRecipe> Sprites => [new("story/flag", 72, Draw)];

    private static void Draw(SKCanvas canvas)
    {
        canvas.Facet(wood.Lighter(0.2f), new(14, 8), new(17, 6), new(17, 66), new(14, 66));
        canvas.Facet(wood.Darker(0.3f), new(17, 6), new(20, 8), new(20, 66), new(17, 66));
        canvas.Facet(cloth.Lighter(0.25f), new(20, 10), new(36, 15), new(36, 41), new(20, 36));
        canvas.Facet(cloth.Darker(0.25f), new(36, 15), new(50, 10), new(50, 36), new(36, 41));
        canvas.Facet(cloth, new(50, 10), new(66, 15), new(58, 27), new(66, 39), new(50, 36));
    }
}
