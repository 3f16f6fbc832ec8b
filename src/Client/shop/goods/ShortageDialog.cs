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
    private Label ShortageText;

    [Fill]
    private ButtonBase OkButton, Background;

    public override void OnInitialize(ScreenData screenData)
    {
        ShortageText.Text = ShopText.Crystals(Summary.Show(screenData.GetValue<IGoods>(goodsKey)!, screenData).Shortage);
        OnClick(Cancel, OkButton, Background);
    }

    protected override void Cancel() => Answer(answer);
}
