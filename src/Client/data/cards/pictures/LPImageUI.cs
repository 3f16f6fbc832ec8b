using Engine;

namespace Game.Cards;

/// <summary>A shield's life on a canvas.</summary>
public class LPImageUI : LPImageBase
{
    [Fill]
    private Picture? lpImage;

    public override Sprite? Sprite
    {
        get => lpImage?.Sprite;
        set
        {
            if (lpImage.Exists())
                lpImage.Sprite = value;
        }
    }

    public override Material? Material
    {
        get => lpImage?.Material;
        set
        {
            if (lpImage.Exists())
                lpImage.Material = value;
        }
    }

    public override Color Color
    {
        get => lpImage?.Color ?? default;
        set
        {
            if (lpImage.Exists())
                lpImage.Color = value;
        }
    }

    public void SetLPImage(LPImageUI lpImage) => SetLPImage((LPImageBase)lpImage);

    /// <summary>A picture on a canvas needs no material to look as it is.</summary>
    public override Material? GetLPMaterial(bool grayscale) => grayscale ? base.GetLPMaterial(true) : null;

    protected override void show() => SetActive(true);

    protected override void hide() => SetActive(false);

    private void SetActive(bool value)
    {
        if (lpImage.Exists())
            lpImage.SceneObject.SetActive(value);
    }
}
