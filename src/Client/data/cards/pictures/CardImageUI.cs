using System.Numerics;
using Engine;

namespace Game.Cards;

/// <summary>A card on a canvas.</summary>
public class CardImageUI : CardImageBase
{
    [Fill]
    private Picture? cardImage;

    [Fill]
    private Picture? frameImage;

    public override Sprite? CardSprite
    {
        get => cardImage?.Sprite;
        set
        {
            if (cardImage.Exists())
                cardImage.Sprite = value;
        }
    }

    public override Material? CardMaterial
    {
        get => cardImage?.Material;
        set
        {
            if (cardImage.Exists())
                cardImage.Material = value;
        }
    }

    public override Color CardColor
    {
        get => cardImage?.Color ?? default;
        set
        {
            if (cardImage.Exists())
                cardImage.Color = value;
        }
    }

    public override Sprite? FrameSprite
    {
        get => frameImage?.Sprite;
        set
        {
            if (frameImage.Exists())
                frameImage.Sprite = value;
        }
    }

    public override Material? FrameMaterial
    {
        get => frameImage?.Material;
        set
        {
            if (frameImage.Exists())
                frameImage.Material = value;
        }
    }

    public override Color FrameColor
    {
        get => frameImage?.Color ?? default;
        set
        {
            if (frameImage.Exists())
                frameImage.Color = value;
        }
    }

    /// <summary>A picture on a canvas needs no material to look as it is.</summary>
    public override Material? GetCardMaterial(bool grayscale) => grayscale ? base.GetCardMaterial(true) : null;

    /// <summary>Moves the art to a place in the world.</summary>
    public void SetPosition(Vector3 position)
    {
        if (cardImage.Exists())
            cardImage.Transform.Position = position;
    }

    protected override void showCard() => SetActive(cardImage, true);

    protected override void showFrame() => SetActive(frameImage, true);

    protected override void hideCard() => SetActive(cardImage, false);

    protected override void hideFrame() => SetActive(frameImage, false);

    private static void SetActive(Picture? image, bool value)
    {
        if (image.Exists())
            image.SceneObject.SetActive(value);
    }
}
