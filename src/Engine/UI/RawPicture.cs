namespace Engine;

/// <summary>Shows a texture, or a part of it, over its rectangle.</summary>
public sealed class RawPicture : Graphic
{
    [Fill]
    public Texture? Texture { get; set; }

    /// <summary>The part that is shown, in texture coordinates from the lower left corner; beyond 0 to 1 a repeating texture repeats.</summary>
    [Fill]
    public Rect UvArea { get; set; } = new(0, 0, 1, 1);

    protected internal override void Draw(DrawList list, float opacity)
    {
    }
}
