using Engine;

namespace Game.Cards;

/// <summary>A card in the 3D view. Its frame has a look, but neither a picture nor a colour of its own.</summary>
public class CardImage2D : CardImageBase
{
    [Fill]
    private Quad3D cardSpriteRenderer;

    [Fill]
    private Quad3D frameMeshRenderer;

    public override Sprite? CardSprite
    {
        get => cardSpriteRenderer.Sprite;
        set => cardSpriteRenderer.Sprite = value;
    }

    public override Material? CardMaterial
    {
        get => cardSpriteRenderer.Material;
        set => cardSpriteRenderer.Material = value;
    }

    public override Color CardColor
    {
        get => cardSpriteRenderer.Color;
        set => cardSpriteRenderer.Color = value;
    }

    public override Sprite? FrameSprite
    {
        get => null;
        set { }
    }

    public override Material? FrameMaterial
    {
        get => frameMeshRenderer.Material;
        set => frameMeshRenderer.Material = value;
    }

    public override Color FrameColor
    {
        get => default;
        set { }
    }

    protected override void showCard() => cardSpriteRenderer.SceneObject.SetActive(true);

    protected override void showFrame() => frameMeshRenderer.SceneObject.SetActive(true);

    protected override void hideCard() => cardSpriteRenderer.SceneObject.SetActive(false);

    protected override void hideFrame() => frameMeshRenderer.SceneObject.SetActive(false);
}
