/*
 * Passes sprite, material and colour through to the gauge that a subclass supplies, and stores
 * none of them itself. LoadLP looks up both parts through CardImageManager, and SetLPImage gives
 * them back to the manager, which writes them to this object's properties. Without a gauge, reads
 * give null or a default and writes do nothing; without a manager, loading leaves the gauge as it
 * was.
 */
using Engine;

namespace Game.Cards;

/// <summary>Shows how much life a shield has left.</summary>
public abstract class LPImageBase : Component, ILPImageController
{
    public Sprite? Sprite
    {
        get => Gauge?.Sprite;
        set => Gauge?.Sprite = value;
    }

    public Material? Material
    {
        get => Gauge?.Material;
        set => Gauge?.Material = value;
    }

    public Color Color
    {
        get => Gauge?.Color ?? default;
        set => Gauge?.Color = value;
    }

    public bool IsShown => Gauge is { SceneObject.IsActive: true };

    /// <summary>What shows the gauge, if the template has it.</summary>
    protected abstract ISpriteView? Gauge { get; }

    private static CardImageManager? Hub => CardImageManager.Instance;

    /// <summary>Shows a whole shield.</summary>
    public void LoadLP(int maxLP, bool isGrayscale) => LoadLP(maxLP, maxLP, isGrayscale);

    public void LoadLP(int lp, int maxLP, bool isGrayscale) => SetLPImage(GetLPSprite(lp, maxLP), GetLPMaterial(isGrayscale));

    /// <summary>
    /// Copies what the other gauge shows at this moment; later changes to that one do not follow.
    /// </summary>
    public void SetLPImage(LPImageBase lpImage) => SetLPImage(lpImage.Sprite, lpImage.Material);

    public void SetLPImage(Sprite? sprite, Material? material) => Hub?.ChangeLP(this, sprite, material);

    /// <summary>Shows the gauge if there is anything to see.</summary>
    public void Show() => Gauge?.SceneObject.SetActive(Sprite.Exists());

    public void Hide() => Gauge?.SceneObject.SetActive(false);

    public virtual Sprite? GetLPSprite(int lp, int maxLP) => Hub?.GetLPSprite(lp, maxLP);

    public virtual Material? GetLPMaterial(bool grayscale) => grayscale ? Hub?.GetCardGrayscaleMaterial() : Hub?.GetCardDefaultMaterial();
}
