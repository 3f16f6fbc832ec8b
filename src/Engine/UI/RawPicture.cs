using System.Numerics;

namespace Engine;

/// <summary>Shows a texture, or a part of it, over its rectangle.</summary>
public sealed class RawPicture : Graphic
{
    [Fill]
    public Texture? Texture { get; set; }

    /// <summary>The part that is shown, in texture coordinates from the lower left corner.</summary>
    [Fill]
    public Rect UvArea { get; set; } = new(0, 0, 1, 1);

    protected internal override void Draw(DrawList list, float opacity)
    {
        var color = ShownColor.WithAlpha(ShownColor.A * opacity);
        if (color.A <= 0 || Texture is { IsDestroyed: true })
            return;
        var quad = list.AddQuads(1, Texture, Material, MaterialValues);
        // Texture coordinates begin at the top.
        var lowerLeft = new Vector2(UvArea.X, 1 - UvArea.Y);
        new LocalPlane(Transform).Fill(quad, Transform.Rect, lowerLeft, lowerLeft + new Vector2(UvArea.Width, -UvArea.Height), color.ToBytes());
    }
}
