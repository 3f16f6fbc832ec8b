using Engine;

namespace Game.Cards;

/// <summary>A card's frame and the sign of its element, apart from its art.</summary>
public sealed class UICardAccessory : Component
{
    [Fill]
    public Picture FrameImage;

    [Fill]
    public Picture ElementImage;

    public void Setup(ICard card)
    {
        FrameImage.Sprite = card.FrameSprite;
        ElementImage.Sprite = card.ElementSprite;
    }
}
