/*
 * Fills the picture and text from the goods found under goodsKey, with the wording left to
 * Describe. The OK button and the background both give the one answer passed to the constructor,
 * so an opener learns only that the notice was closed.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

namespace Game.Shop;

/// <summary>Shows what the player has bought. The back key does not close it.</summary>
public abstract class PurchasedDialog(string goodsKey, DialogResultData answer) : ShopDialog
{
    [Fill]
    private Picture ItemTexture;

    [Fill]
    private Label ItemText;

    [Fill]
    private ButtonBase OkButton, Background;

    public override void OnInitialize(ScreenData screenData)
    {
        var goods = screenData.GetValue<IGoods>(goodsKey)!;
        ItemTexture.LoadShopSprite(goods.Picture);
        ItemText.Text = Describe(goods);
        OnClick(() => Answer(answer), OkButton, Background);
    }

    public override void Android_OnEnterBackButton()
    {
    }

    protected abstract string Describe(IGoods goods);
}
