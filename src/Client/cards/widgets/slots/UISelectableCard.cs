using Engine;

namespace Game.Cards;

/// <summary>A slot for a card. Every load calls back once, also when the slot has got another card meanwhile.</summary>
public class UISelectableCard : UISelectableCardBase
{
    /// <summary>The tag of a card slot's button, by which a long press knows it.</summary>
    public const string ButtonTag = "UICard";

    public ICard? Card { get; private set; }

    public override bool IsHide => !CardImage.IsShown;

    public override bool IsEmpty => Card is null;

    /// <summary>Holds a card without drawing it.</summary>
    public virtual void SetCard(ICard? card)
    {
        if (Card == card)
            return;
        Card = card;
        InvokeValueChangeEvent(card is not null);
    }

    /// <summary>Holds a card and loads its art, without showing a hidden slot.</summary>
    public void Load(ICard card, bool isGrayscale, Action? callback = null)
    {
        SetCard(card);
        LoadPicture(card.CardImage, isGrayscale, () => CardImage.LoadCard(card, isGrayscale, callback, true), callback);
    }

    public void DisplayCard(ICard card, bool isGrayscale, Action? callback = null) => Load(card, isGrayscale, () =>
    {
        if (this.Exists() && Card == card)
            Show();
        callback?.Invoke();
    });

    public void DisplayCard(ICard? card, Sprite? cardSprite, Material? cardMaterial, Sprite? frameSprite, Material? frameMaterial)
    {
        SetCard(card);
        SetCardImage(cardSprite, cardMaterial, frameSprite, frameMaterial);
        Show();
    }

    /// <summary>Shows what another slot shows, or is about to.</summary>
    public void DisplayCard(UISelectableCard other)
    {
        var image = other.CardImage;
        if (other.Card is { } card && image.IsLoading)
            DisplayCard(card, other.IsGrayscale);
        else
            DisplayCard(other.Card, image.CardSprite, image.CardMaterial, image.FrameSprite, image.FrameMaterial);
    }

    public virtual void Empty()
    {
        SetCard(null);
        Hide();
    }
}
