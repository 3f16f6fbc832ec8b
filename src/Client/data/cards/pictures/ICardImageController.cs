using Engine;

namespace Game.Cards;

/// <summary>The two layers of a card's picture: the art and the frame over it.</summary>
public interface ICardImageController
{
    Sprite? CardSprite { get; set; }

    Sprite? FrameSprite { get; set; }

    Material? CardMaterial { get; set; }

    Material? FrameMaterial { get; set; }

    Color CardColor { get; set; }

    Color FrameColor { get; set; }
}
