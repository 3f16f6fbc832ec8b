using Brannock.ScreenManagement;
using Engine;

namespace Game.Shop;

/// <summary>What is about to be bought: its picture and name, how much of it, and for what.</summary>
public sealed class OrderSummary : Component
{
    [Fill]
    private Picture GoodsImage;

    [Fill]
    private Label NameText, TotalAmountText, TotalPriceText;

    public void Show(string name, string? picture, string amount, string price)
    {
        GoodsImage.LoadShopSprite(picture);
        (NameText.Text, TotalAmountText.Text, TotalPriceText.Text) = (name, amount, price);
    }

    /// <summary>Shows goods with the "purchase_amount" and "price" of an order, and answers how the player would pay.</summary>
    public CrystalSplit Show(IGoods goods, ScreenData order)
    {
        var price = order.GetValue<int>("price");
        Show(goods.Title, goods.Picture, goods.DescribeAmount(order.GetValue<int>("purchase_amount")), ShopText.Crystals(price));
        return CrystalSplit.Of(price, goods.PaymentType);
    }
}
