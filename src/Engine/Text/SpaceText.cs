/*
 * Draws a text in the world by joining a TextLayout, which places the letters, with a TextMesh,
 * which draws them. Most setters go through Change, which stores the value in the layout and
 * invalidates it. TextStyle and the colour stay outside the layout and are handed over at each
 * Draw.
 */
namespace Engine;

/// <summary>A text that stands in the 3D world, around its object's place or in its rectangle. Sizes are in the object's own units.</summary>
public sealed class SpaceText : Drawn3D
{
    private readonly TextLayout layout = new() { Size = 0.5f, Alignment = TextAlignment.Center, Wraps = false };
    private readonly TextMesh mesh = new();

    [Fill]
    public string Text
    {
        get => layout.Text;
        set => Change(ref layout.Text, value ?? "");
    }

    [Fill]
    public float Size
    {
        get => layout.Size;
        set => Change(ref layout.Size, Math.Max(value, 0.001f));
    }

    [Fill]
    public FontAsset? Font
    {
        get => layout.Font;
        set => Change(ref layout.Font, value);
    }

    [Fill]
    public bool Bold
    {
        get => layout.Bold;
        set => Change(ref layout.Bold, value);
    }

    /// <inheritdoc cref="Label.TextStyle"/>
    [Fill]
    public TextStyle? TextStyle { get; set; }

    [Fill]
    public TextAlignment Alignment
    {
        get => layout.Alignment;
        set => Change(ref layout.Alignment, value);
    }

    /// <inheritdoc cref="Label.HasMarkup"/>
    [Fill]
    public bool HasMarkup
    {
        get => layout.HasMarkup;
        set => Change(ref layout.HasMarkup, value);
    }

    /// <inheritdoc cref="Label.Sprites"/>
    [Fill]
    public Sprite[]? Sprites
    {
        get => layout.Sprites;
        // Arrays are compared by reference, so replacing an element inside the same array does not
        // invalidate the layout.
        set => Change(ref layout.Sprites, value);
    }

    protected internal override void Draw(DrawList list, Camera camera) =>
        mesh.Draw(list, SceneObject, layout, TextStyle, Color, 1, Material, MaterialValues);

    private void Change<T>(ref T field, T value)
    {
        // Setting an equal value again costs no new layout.
        if (IsDestroyed || EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        // Without this, Arrange would return early for an unchanged box and keep the old letters.
        layout.Invalidate();
    }
}
