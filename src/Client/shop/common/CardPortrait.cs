using Engine;
using Game.Cards;

namespace Game.Shop;

/// <summary>The picture of a card, or of a shield with its full life.</summary>
public sealed class CardPortrait : Component
{
    [Fill]
    private CardImageUI cardImageUI;

    [Fill]
    private LPImageUI shieldLPImageUI;

    /// <summary>The copies of a card or shield in a collection.</summary>
    public static int CountIn(UserCard collection, UICardData card) =>
        card.Type == CardType.Shield ? collection.GetShieldCount(card.MasterShieldId) : collection.GetCardCount(card.MasterId);

    /// <summary>Calls back when the picture has come.</summary>
    public void Show(UICardData card, Action? onShown = null)
    {
        shieldLPImageUI.SceneObject.SetActive(false);
        cardImageUI.LoadCard(card, () =>
        {
            if (card.Type == CardType.Shield)
            {
                shieldLPImageUI.SceneObject.SetActive(true);
                shieldLPImageUI.LoadLP(card.MaxLife, false);
            }

            onShown?.Invoke();
        });
    }
}
