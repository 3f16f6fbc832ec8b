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
        DescriptionText.SceneObject.SetActive(screenData.GetValue<ShopItem>(ShopItemDialog.Key)!.IsKey);
    }

    protected override string Describe(IGoods goods) => goods is ShopItem { IsKey: true } ? goods.Title + Localization.Get("Shop/shop_42") : "";
}
