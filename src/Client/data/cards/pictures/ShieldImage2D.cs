using Engine;

namespace Game.Cards;

/// <summary>A shield in the 3D view.</summary>
public class ShieldImage2D : CardImageBase
{
    [Fill]
    private Quad3D shieldSpriteRenderer;

    [Fill]
    private Quad3D frameSpriteRenderer;

    public override Sprite? CardSprite
    {
        get => shieldSpriteRenderer.Sprite;
        set => shieldSpriteRenderer.Sprite = value;
    }

    public override Material? CardMaterial
    {
        get => shieldSpriteRenderer.Material;
        set => shieldSpriteRenderer.Material = value;
    }

    public override Color CardColor
    {
        get => shieldSpriteRenderer.Color;
        set => shieldSpriteRenderer.Color = value;
    }

    public override Sprite? FrameSprite
    {
        get => frameSpriteRenderer.Sprite;
        set => frameSpriteRenderer.Sprite = value;
    }

    public override Material? FrameMaterial
    {
        get => frameSpriteRenderer.Material;
        set => frameSpriteRenderer.Material = value;
    }

    public override Color FrameColor
    {
        get => frameSpriteRenderer.Color;
        set => frameSpriteRenderer.Color = value;
    }

    protected override void showCard() => shieldSpriteRenderer.SceneObject.SetActive(true);

    protected override void showFrame() => frameSpriteRenderer.SceneObject.SetActive(true);

    protected override void hideCard() => shieldSpriteRenderer.SceneObject.SetActive(false);

    protected override void hideFrame() => frameSpriteRenderer.SceneObject.SetActive(false);
}
