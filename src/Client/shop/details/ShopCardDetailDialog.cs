/*
 * Extends the card dialog's loading step: the base runs first, then paging is limited and the
 * expansion's sprite loaded.
 */
using Brannock.ScreenManagement;
using Engine;
using Game.Cards;
using Game.Shop;

/// <summary>A card's details with the mark of its expansion.</summary>
public sealed class ShopCardDetailDialog : CardParameterDialog
{
    [Fill]
    private Picture ExpansionImage;

    public override void StartLoading(ScreenData screenData)
    {
        base.StartLoading(screenData);
        this.LimitPaging(screenData);
        // Reads the first entry, so cards must not be empty here.
        GameUtility.LoadExpansionSprite(cards[0].ExpansionId, ExpansionImage.Expect());
    }
}
