/*
 * Words the purchased notice for decks by putting the title into a localized text.
 */
using Engine;
using Game.Shop;

public sealed class ShopDeckPurchasedDialog() : PurchasedDialog(ShopDeckDialog.Key, new ShopDeckPurchasedDialogData(DialogResult.Yes))
{
    protected override string Describe(IGoods goods) => Localization.Format("Shop/shop_89", goods.Title);
}
