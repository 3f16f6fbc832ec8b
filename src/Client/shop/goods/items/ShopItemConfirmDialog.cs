using Game.Const;
using Game.Shop;
using Requests.Http;

/// <summary>Buys the "shop_item". It answers Yes however it ends.</summary>
public sealed class ShopItemConfirmDialog() : GoodsConfirmDialog(ShopItemDialog.Key)
{
    private ShopItem shopItem => (ShopItem)Goods;

    protected override DialogResultData AnswerOf(DialogResult result) => new ShopItemConfirmDialogData(DialogResult.Yes);

    protected override void OnPurchaseButtonClicked() =>
        Pay<ItemPurchaseReceiveData>(GameUrlBuilder.Shop.itemPurchase(), new ItemPurchaseSendData(shopItem.shopItemId, purchaseAmount), Store);

    private void Store(ItemPurchaseReceiveData reply)
    {
        // Tickets can be spent on the page that is open, which does not ask for them again.
        if (shopItem.shopItemType == RewardType.PackTicket)
        {
            var items = GameDatabase.Player.UserItemDic;
            items.TryAdd(shopItem.masterId, new UserItem { Type = RewardType.PackTicket, MasterId = shopItem.masterId });
            items[shopItem.masterId].Num += purchaseAmount;
        }

        Complete(reply.userData, DialogConst.SHOP_ITEM_PURCHASED_DIALOG, Order);
    }
}
