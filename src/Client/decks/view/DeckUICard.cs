using Engine;
using Game.Cards;

namespace Game.Decks;

/// <summary>A card's slot in a deck. A tap switches it on or off before anybody hears of it.</summary>
public class DeckUICard : UISelectableCard
{
    [Fill]
    public CardParamsDisplay? CardParamsDisplay;

    [Fill]
    public CardElemLvDisplay? CardElemDisplay;

    public override void SetCard(ICard? card)
    {
        base.SetCard(card);
        if (card is null)
            return;
        CardElemDisplay?.Setup(card);
        CardParamsDisplay?.Setup(card);
    }

    public override void OnClicked()
    {
        SetToggleOnOff();
        base.OnClicked();
    }

    public override void Show()
    {
        base.Show();
        CardElemDisplay?.Show(true);
    }

    public override void Hide()
    {
        base.Hide();
        CardElemDisplay?.Show(false);
    }

    public override void Empty()
    {
        base.Empty();
        ShowCardParams(false);
    }

    public void ShowCardParams(bool value) => CardParamsDisplay?.Show(value && !IsEmpty);

    /// <summary>Takes a card with its pictures, without loading them.</summary>
    public void ReplaceCard(ICard? card, Sprite? cardSprite, Material? cardMaterial, Sprite? frameSprite, Material? frameMaterial, bool isEmpty)
    {
        if (isEmpty)
            Empty();
        else
            DisplayCard(card, cardSprite, cardMaterial, frameSprite, frameMaterial);
    }

    /// <summary>Notes what the slot shows now; the result puts that into another one.</summary>
    public Action<DeckUICard> Lift()
    {
        if (Card is { } coming && CardImage.IsLoading)
        {
            var isGrayscale = IsGrayscale;
            return slot => slot.DisplayCard(coming, isGrayscale);
        }

        var (card, art, artMaterial, frame, frameMaterial) = (Card, CardImage.CardSprite, CardImage.CardMaterial, CardImage.FrameSprite, CardImage.FrameMaterial);
        return slot => slot.ReplaceCard(card, art, artMaterial, frame, frameMaterial, card is null);
    }

    protected override void OnCreated()
    {
        OnSetup();
        ShowCardParams(false);
    }
}
