using Brannock.ScreenManagement;
using Game.Cards;
using Game.Shop;

/// <summary>A card's details with the copies that the last purchase has brought.</summary>
public sealed class GachaResultCardDetailDialog : CardParameterDialog
{
    public override void StartLoading(ScreenData screenData)
    {
        base.StartLoading(screenData);
        this.LimitPaging(screenData);
    }

    protected override void DisplayCard(ICard card, Action? onCardLoaded)
    {
        base.DisplayCard(card, onCardLoaded);
        CardDisplayController.SetCardNumText(GameDatabase.GacheUserCard.GetCardCount(card.MasterId));
    }
}
