using Brannock.ScreenManagement;
using Engine;

namespace Game.Shop;

/// <summary>Shows an order with the balances before and after, and buys it. It answers Yes once that is done, No to its buttons and None to the back key.</summary>
public abstract class GoodsConfirmDialog(string goodsKey) : PurchaseDialog
{
    [Fill]
    private OrderSummary Summary;

    /// <summary>The goods, "purchase_amount" and "price".</summary>
    protected ScreenData Order { get; private set; }

    protected IGoods Goods => Order.GetValue<IGoods>(goodsKey)!;

    protected int purchaseAmount => Order.GetValue<int>("purchase_amount");

    public override void OnInitialize(ScreenData screenData)
    {
        Order = screenData;
        Balances.ShowSpending(Summary.Show(Goods, Order));
    }

    protected abstract DialogResultData AnswerOf(DialogResult result);

    protected override void Decline() => Answer(AnswerOf(DialogResult.No));

    protected override void Cancel() => Answer(AnswerOf(DialogResult.None));

    /// <summary>Takes the new balances, and tells the player in a dialog.</summary>
    protected void Complete(ShopUserData balances, string dialog, ScreenData data)
    {
        Holdings.SetBalances(balances);
        Open(dialog, data, _ => Answer(AnswerOf(DialogResult.Yes)));
    }
}
