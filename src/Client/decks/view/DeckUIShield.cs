using Engine;
using Game.Cards;

namespace Game.Decks;

/// <summary>A shield's slot in a deck. A tap switches it on or off before anybody hears of it.</summary>
public class DeckUIShield : UISelectableShield
{
    public override void OnClicked()
    {
        SetToggleOnOff();
        base.OnClicked();
    }

    /// <summary>Takes a shield with its pictures, without loading them.</summary>
    public void ReplaceShield(
        IShield? shield, Sprite? cardSprite, Material? cardMaterial, Sprite? frameSprite, Material? frameMaterial, Sprite? lpSprite, Material? lpMaterial, bool isEmpty)
    {
        if (isEmpty)
            Empty();
        else
            DisplayShield(shield, cardSprite, cardMaterial, frameSprite, frameMaterial, lpSprite, lpMaterial);
    }

    /// <inheritdoc cref="DeckUICard.Lift"/>
    public Action<DeckUIShield> Lift()
    {
        if (Shield is { } coming && CardImage.IsLoading)
        {
            var isGrayscale = IsGrayscale;
            return slot => slot.DisplayShield(coming, isGrayscale);
        }

        var (art, artMaterial, frame, frameMaterial) = (CardImage.CardSprite, CardImage.CardMaterial, CardImage.FrameSprite, CardImage.FrameMaterial);
        var (shield, life, lifeMaterial) = (Shield, LPImage.Sprite, LPImage.Material);
        return slot => slot.ReplaceShield(shield, art, artMaterial, frame, frameMaterial, life, lifeMaterial, shield is null);
    }
}
