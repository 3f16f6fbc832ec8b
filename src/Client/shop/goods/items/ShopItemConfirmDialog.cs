using Brannock.Network;
using Game.Const;
using Game.Shop;
using Requests.Http;

/// <summary>Buys the "shop_item". It answers Yes however it ends.</summary>
public sealed class ShopItemConfirmDialog() : GoodsConfirmDialog(ShopItemDialog.Key)
{
    protected override DialogResultData AnswerOf(DialogResult result) => new ShopItemConfirmDialogData(DialogResult.Yes);

    protected override void OnPurchaseButtonClicked() => Pay<ItemPurchaseReceiveData>(
        GameUrlBuilder.Shop.itemPurchase(),
        new ItemPurchaseSendData(((ShopItem)Goods).shopItemId, purchaseAmount),
        reply => Complete(reply.userData, DialogConst.SHOP_ITEM_PURCHASED_DIALOG, Order));
}
