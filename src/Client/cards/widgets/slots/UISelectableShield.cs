using Engine;

namespace Game.Cards;

/// <summary>A slot for a shield with its life. Every load calls back once, also when the slot has got another shield meanwhile.</summary>
public class UISelectableShield : UISelectableCardBase
{
    /// <summary>The tag of a shield slot's button, by which a long press knows it.</summary>
    public const string ButtonTag = "UIShield";

    public IShield? Shield { get; private set; }

    [Fill]
    public LPImageUI LPImage { get; private set; }

    public override bool IsHide => !CardImage.IsShown && !LPImage.IsShown;

    public override bool IsEmpty => Shield is null;

    /// <summary>Holds a shield without drawing it.</summary>
    public void SetShield(IShield? shield)
    {
        if (Shield == shield)
            return;
        Shield = shield;
        InvokeValueChangeEvent(shield is not null);
    }

    /// <summary>Holds a shield and loads its art, without showing a hidden slot.</summary>
    public void Load(IShield shield, bool isGrayscale, Action? callback = null)
    {
        SetShield(shield);
        LPImage.LoadLP(shield.MaxLife, isGrayscale);
        LoadPicture(shield.CardImage, isGrayscale, () => CardImage.LoadCard(shield, isGrayscale, callback, true), callback);
    }

    public void DisplayShield(IShield shield, bool isGrayscale, Action? callback = null) => Load(shield, isGrayscale, () =>
    {
        if (this.Exists() && Shield == shield)
            Show();
        callback?.Invoke();
    });

    public void DisplayShield(IShield? shield, Sprite? cardSprite, Material? cardMaterial, Sprite? frameSprite, Material? frameMaterial, Sprite? lpSprite, Material? lpMaterial)
    {
        SetShield(shield);
        SetCardImage(cardSprite, cardMaterial, frameSprite, frameMaterial, lpSprite, lpMaterial);
        Show();
    }

    /// <summary>Shows what another slot shows, or is about to.</summary>
    public void DisplayShield(UISelectableShield other)
    {
        var image = other.CardImage;
        if (other.Shield is { } shield && image.IsLoading)
            DisplayShield(shield, other.IsGrayscale);
        else
            DisplayShield(other.Shield, image.CardSprite, image.CardMaterial, image.FrameSprite, image.FrameMaterial, other.LPImage.Sprite, other.LPImage.Material);
    }

    public void SetCardImage(Sprite? cardSprite, Material? cardMaterial, Sprite? frameSprite, Material? frameMaterial, Sprite? lpSprite, Material? lpMaterial)
    {
        SetCardImage(cardSprite, cardMaterial, frameSprite, frameMaterial);
        LPImage.SetLPImage(lpSprite, lpMaterial);
    }

    public override void Show()
    {
        base.Show();
        LPImage.Show();
    }

    public override void Hide()
    {
        base.Hide();
        LPImage.Hide();
    }

    public virtual void Empty()
    {
        SetShield(null);
        Hide();
    }
}
