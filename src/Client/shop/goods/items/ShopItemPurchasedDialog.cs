/*
 * Adds a description to the purchased notice. The base fills the picture, name and buttons, and
 * items flagged IsKey get one fixed text instead of their own description.
 */
using Brannock.ScreenManagement;
using Engine;
using Game.Shop;

public sealed class ShopItemPurchasedDialog() : PurchasedDialog(ShopItemDialog.Key, new ShopItemPurchasedDialogData(DialogResult.Yes))
{
    [Fill]
    private Label DescriptionText;

    public override void OnInitialize(ScreenData screenData)
    {
        base.OnInitialize(screenData);
        var item = screenData.GetValue<ShopItem>(ShopItemDialog.Key)!;
        DescriptionText.Text = item.IsKey ? Localization.Get("Shop/shop_43") : item.Description;
    }

    protected override string Describe(IGoods goods) => goods.Title + Localization.Get("Shop/shop_42");
}
