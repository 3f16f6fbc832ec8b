using Engine;

namespace Game.Cards;

/// <summary>Shows how much life a shield has left.</summary>
public abstract class LPImageBase : Component, ILPImageController
{
    public abstract Sprite? Sprite { get; set; }

    public abstract Material? Material { get; set; }

    public abstract Color Color { get; set; }

    private static CardImageManager? Hub => CardImageManager.Instance;

    /// <summary>Shows a whole shield.</summary>
    public void LoadLP(int maxLP, bool isGrayscale) => LoadLP(maxLP, maxLP, isGrayscale);

    public void LoadLP(int lp, int maxLP, bool isGrayscale) => SetLPImage(GetLPSprite(lp, maxLP), GetLPMaterial(isGrayscale));

    public void SetLPImage(LPImageBase lpImage) => SetLPImage(lpImage.Sprite, lpImage.Material);

    public void SetLPImage(Sprite? sprite, Material? material) => Hub?.ChangeLP(this, sprite, material);

    /// <summary>Shows the gauge if there is anything to see.</summary>
    public void Show()
    {
        if (Sprite.Exists())
            show();
        else
            hide();
    }

    public void Hide() => hide();

    public virtual Sprite? GetLPSprite(int lp, int maxLP) => Hub?.GetLPSprite(lp, maxLP);

    public virtual Material? GetLPMaterial(bool grayscale) => grayscale ? Hub?.GetCardGrayscaleMaterial() : Hub?.GetCardDefaultMaterial();

    protected abstract void show();

    protected abstract void hide();
}
