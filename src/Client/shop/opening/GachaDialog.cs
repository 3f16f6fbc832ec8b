using Brannock.ScreenManagement;
using Engine;
using Game.Cards;
using Game.Shop;

/// <summary>Opens details over the table. The menu's manager is parked meanwhile, so the scene brings its own.</summary>
public sealed class GachaDialog : Component
{
    public void CardDetailDialog(UICardData cardData, Action callBack) => ShopCards.ShowDetail(ScreenManager.Sub!, cardData, onClosed: callBack);
}
