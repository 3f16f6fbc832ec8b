/*
 * Pays for the deck order on the server, then Store brings the local purchase count, card copies
 * and decks up to date before Complete sets the balances and opens the purchased notice.
 */
using Game.Const;
using Game.Decks;
using Game.Shop;
using Requests.Http;

/// <summary>Buys the "shop_deck" into the place "deck_no".</summary>
public sealed class ShopDeckConfirmDialog() : GoodsConfirmDialog(ShopDeckDialog.Key)
{
    private int ShopDeckId => ((ShopDeck)Goods).ShopDeckId;

    protected override DialogResultData AnswerOf(DialogResult result) => new ShopDeckConfirmDialogData(result);

    protected override void OnPurchaseButtonClicked() =>
        Pay<DeckShopPurchaseReceiveData>(GameUrlBuilder.DeckShop.Purchase(ShopText.Number(ShopDeckId)), new DeckShopPurchase(Order.GetValue<int>("deck_no"), purchaseAmount), Store);

    private void Store(DeckShopPurchaseReceiveData reply)
    {
        // A deck without an entry here has no count to raise and is passed over.
        GameDatabase.Player.UserLimitedDeck.GetValueOrDefault(ShopDeckId)?.UserPurchasedCount += purchaseAmount;
        Holdings.SetCopies(reply.UserCards, reply.UserShields);
        // The import runs as a task of UIManager, and Complete does not wait for it.
        if (reply.Deck is { } deck)
            UIManager.Instance?.StartTask(DeckUtil.ImportDeckEntryOne(deck, null));
        Complete(reply.UserData, DialogConst.SHOP_DECK_PURCHASED_DIALOG, Order);
    }
}
