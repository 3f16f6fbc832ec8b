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

    /// <summary>Tells a starter's printing from the same card out of a pack.</summary>
    [Fill]
    private SceneObject? starterSign;

    /// <summary>The sign comes and goes with it, also where a picture is only handed on.</summary>
    public override Sprite? FrameSprite
    {
        get => base.FrameSprite;
        set
        {
            base.FrameSprite = value;
            starterSign?.SetActive(value is not null && value == CardImageManager.Instance?.GetFrameStarterSprite());
        }
    }

    protected override ISpriteView? Card => cardImage;

    protected override ISpriteView? Frame => frameImage;

    /// <summary>A picture on a canvas needs no material to look as it is.</summary>
    public override Material? GetCardMaterial(bool grayscale) => grayscale ? base.GetCardMaterial(true) : null;

    /// <summary>Moves the art to a place in the world.</summary>
    public void SetPosition(Vector3 position) => cardImage?.Transform.Position = position;
}
