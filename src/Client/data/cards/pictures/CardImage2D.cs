using Engine;

namespace Game.Cards;

/// <summary>A card in the 3D view. Its frame has a look, but neither a picture nor a colour of its own.</summary>
public class CardImage2D : CardImageBase
{
    [Fill]
    private Quad3D cardSpriteRenderer;

    [Fill]
    private Quad3D frameMeshRenderer;

    public override Sprite? FrameSprite
    {
        get => null;
        set { }
    }

    public override Color FrameColor
    {
        get => default;
        set { }
    }

    protected override ISpriteView Card => cardSpriteRenderer;

    protected override ISpriteView Frame => frameMeshRenderer;
}
