namespace Engine;

/// <summary>A text that stands in the 3D world, around its object's place or in its rectangle. Sizes are in the object's own units.</summary>
public sealed class SpaceText : Drawn
{
    [Fill]
    public string Text { get; set; } = "";

    [Fill]
    public Color Color { get; set; } = Color.White;

    [Fill]
    public float Size { get; set; } = 0.5f;

    [Fill]
    public FontAsset? Font { get; set; }

    [Fill]
    public bool Bold { get; set; }

    [Fill]
    public TextStyle? TextStyle { get; set; }

    [Fill]
    public TextAlignment Alignment { get; set; } = TextAlignment.Center;

    [Fill]
    public bool HasMarkup { get; set; } = true;

    [Fill]
    public Sprite[]? Sprites { get; set; }

    protected internal override void Draw(DrawList list, Camera camera)
    {
    }
}
