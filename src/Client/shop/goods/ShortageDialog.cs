using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

namespace Game.Shop;

/// <summary>Tells how many crystals are missing for an order. It gives the same answer however it is closed.</summary>
public abstract class ShortageDialog(string goodsKey, DialogResultData answer) : ShopDialog
{
    [Fill]
    private OrderSummary Summary;

    [Fill]
    private Label ShortageText, HintText;

    [Fill]
    private ButtonBase OkButton, Background;

    public override void OnInitialize(ScreenData screenData)
    {
        var goods = screenData.GetValue<IGoods>(goodsKey)!;
        ShortageText.Text = ShopText.Crystals(Summary.Show(goods, screenData).Shortage);
        HintText.Text = Localization.Get(goods.PaymentType == CrystalPaymentType.tollCrystalOnly ? "Shop/short_paid" : "Shop/short_hint");
        OnClick(Cancel, OkButton, Background);
    }

    protected override void Cancel() => Answer(answer);
}
