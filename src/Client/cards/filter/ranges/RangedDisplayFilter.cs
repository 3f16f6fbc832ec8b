using Engine;

namespace Game.CardFilter;

/// <summary>Shows the ends of a range in the line of its group.</summary>
public class RangedDisplayFilter : Component
{
    [Fill]
    public Label MinText, MaxText;

    [Fill]
    public Picture? FilterImage;

    public void SetFilterImage(Picture image) => FilterImage?.Sprite = image.Sprite;
}
