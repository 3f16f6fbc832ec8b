/*
 * Leads a deck purchase through a chain of dialogs: the choice of a place, the confirmation, then
 * a notice or the reopened shop. Each step starts in the callback of the one before, and a
 * shortage of crystals leads to the alert instead.
 */
using Brannock.ScreenManagement;
using Game.Const;
using Game.Shop;
using Requests.Http;

/// <summary>Sells the "shop_deck", into a place of the player's choice.</summary>
public sealed class ShopDeckDialog : CardSetDialog
{
    public const string Key = "shop_deck";

    protected override string GoodsKey => Key;

    protected override void OnDescriptionButtonClicked() =>
        new ApiCall(GameUrlBuilder.DeckShop.Show(ShopText.Number(((ShopDeck)Goods).ShopDeckId))) { Owner = this, IsMasked = true }
            .Send<DeckShopShowReceiveData>(contents => Open(DialogConst.SHOP_DECK_DESCRIPTION_DIALOG, ScreenData.Of(("deck_shop_show", contents))));

    protected override void OnPurchaseButtonClicked()
    {
        if (CrystalCheck())
            Open(DialogConst.SHOP_DECK_OVER_WRITE_DIALOG, null, OnPlaceChosen);
        else
            ShowShortage(DialogConst.SHOP_DECK_ALERT_DIALOG);
    }

    private void OnPlaceChosen(ScreenResultBase answer)
    {
        // Any answer but Yes ends the attempt here and leaves this dialog open with its quantity.
        if (answer is not ShopDeckOverWriteDialogData { Result: DialogResult.Yes } place)
            return;
        var order = Order();
        order.SetValue("deck_no", place.DeckNumber);
        Open(DialogConst.SHOP_DECK_CONFIRM_DIALOG, order, ShopDeckConfirmCallback);
    }

    private void ShopDeckConfirmCallback(ScreenResultBase answer)
    {
        // None, from the back key, keeps this dialog open; Yes and No both close it.
        if (answer is not ShopDeckConfirmDialogData { Result: not DialogResult.None and var result })
            return;
        OnCloseButtonClicked(true);
        if (result == DialogResult.No)
            return;
        // A null Remaining compares as false, so a deck without a limit reopens the shop.
        if (Remaining < 1)
            ShopNotices.OnLimitedCountDialog(((ShopDeck)Goods).PurchasableCount);
        else
            ShopNotices.ReopenShop();
    }
}
