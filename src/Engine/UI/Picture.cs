using System.Numerics;

namespace Engine;

/// <summary>Shows a sprite over its rectangle, or a plain colour where it has none.</summary>
public class Picture : Graphic, ILayoutSize
{
    private Sprite? sprite;

    [Fill]
    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            if (IsDestroyed || ReferenceEquals(sprite, value))
                return;
            sprite = value;
            MarkLayout();
        }
    }

    /// <summary>What a control shows in the sprite's place because of its state.</summary>
    public Sprite? StateSprite { get; set; }

    /// <summary>How the sprite covers a rectangle of another size.</summary>
    [Fill]
    public PictureMode Mode { get; set; }

    /// <summary>Whether the sprite keeps the ratio of its sides and stands in the middle of the rectangle.</summary>
    [Fill]
    public bool KeepsRatio { get; set; }

    /// <summary>Along which way <see cref="FillAmount"/> shows a part of the picture.</summary>
    [Fill]
    public FillDirection FillDirection { get; set; }

    /// <summary>The part that is shown, from 0 to 1.</summary>
    [Fill]
    public float FillAmount { get; set; } = 1;

    public float PreferredWidth => sprite?.Size.X ?? 0;

    public float PreferredHeight => sprite?.Size.Y ?? 0;

    /// <summary>Takes the sprite's own size.</summary>
    public void SetNativeSize()
    {
        if (sprite is not null)
            Transform.SetSize(sprite.Size);
    }

    /// <summary>The sprite to draw.</summary>
    protected Sprite? ShownSprite => StateSprite ?? sprite;

    protected internal override void Draw(DrawList list, float opacity)
    {
    }
}
