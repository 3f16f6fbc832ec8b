/*
 * Shows one item and hands its order to the confirmation or, when crystals fall short, to the
 * alert. Any answer closes this dialog with an empty report, so it has to be opened again to buy
 * more.
 */
using Brannock.ScreenManagement;
using Engine;
using Game.Const;
using Game.Shop;

/// <summary>Sells the "shop_item". It serves one attempt, and closes with the dialog that follows.</summary>
public sealed class ShopItemDialog : ShopBaseDialog
{
    public const string Key = "shop_item";

    [Fill]
    private Picture ItemTexture;

    [Fill]
    private Label DescriptionText;

    private ShopItem shopItem;

    protected override IGoods Goods => shopItem;

    protected override string GoodsKey => Key;

    public override void OnInitialize(ScreenData screenData)
    {
        shopItem = screenData.GetValue<ShopItem>(Key)!;
        init();
        ItemTexture.LoadShopSprite(shopItem.Picture);
        DescriptionText.Text = shopItem.Description;
        // SetAmount, run by init, writes a total on this button, so the unit price has to be set
        // afterwards.
        PurchaseButton.SetPriceText($"{shopItem.crystalPaymentAmount}/{ShopText.Unit(1, "Shop/shop_7").Trim()}");
    }

    protected override string DescribeAmount() => ShopText.Number(PurchaseAmount);

    protected override void OnPurchaseButtonClicked() =>
        Open(CrystalCheck() ? DialogConst.SHOP_ITEM_CONFIRM_DIALOG : DialogConst.SHOP_ITEM_ALERT_DIALOG, Order(), _ => OnCloseButtonClicked(true));
}
