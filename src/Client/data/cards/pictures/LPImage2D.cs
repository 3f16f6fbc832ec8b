using Engine;

namespace Game.Cards;

/// <summary>A shield's life in the 3D view.</summary>
public class LPImage2D : LPImageBase
{
    [Fill]
    private Quad3D lpSpriteRenderer;

    public override Sprite? Sprite
    {
        get => lpSpriteRenderer.Sprite;
        set => lpSpriteRenderer.Sprite = value;
    }

    public override Material? Material
    {
        get => lpSpriteRenderer.Material;
        set => lpSpriteRenderer.Material = value;
    }

    public override Color Color
    {
        get => lpSpriteRenderer.Color;
        set => lpSpriteRenderer.Color = value;
    }

    protected override void show() => lpSpriteRenderer.SceneObject.SetActive(true);

    protected override void hide() => lpSpriteRenderer.SceneObject.SetActive(false);
}
