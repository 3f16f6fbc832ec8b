using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

namespace Game.Shop;

/// <summary>Shows goods and lets the player choose how many. It may report a text: "ShortageCrystal", or an empty one when something may have been bought.</summary>
public abstract class ShopBaseDialog : ShopDialog
{
    public const string ShortageCrystal = "ShortageCrystal";

    private const int MostPieces = 99;

    [Fill]
    protected OfferButton PurchaseButton;

    [Fill]
    private ButtonBase CloseButton, AddButton, RemoveButton, Background;

    [Fill]
    private Label NameText, AmountText;

    protected int PurchaseAmount { get; private set; }

    protected int TotalPrice => PurchaseAmount * Goods.BasePrice;

    protected abstract IGoods Goods { get; }

    /// <summary>The name of the goods in the data of the dialogs that follow.</summary>
    protected abstract string GoodsKey { get; }

    protected virtual int? Remaining => null;

    /// <summary>Whether the opener hears of it when the player closes the dialog by a button.</summary>
    protected virtual bool ReportsClosing => false;

    private int MaxCount => Remaining ?? MostPieces;

    /// <summary>Begins with a quantity of 1.</summary>
    protected virtual void init()
    {
        OnClick(() => OnCloseButtonClicked(ReportsClosing), CloseButton, Background);
        OnClick(OnAddButtonClicked, AddButton);
        OnClick(OnRemoveButtonClicked, RemoveButton);
        OnClick(OnPurchaseButtonClicked, PurchaseButton);
        NameText.Text = Goods.Title;
        PurchaseButton.SetOffer(Goods.PaymentType, MaxCount > 0);
        SetAmount(1);
    }

    protected virtual string DescribeAmount() => Goods.DescribeAmount(PurchaseAmount);

    protected bool CrystalCheck() => CrystalSplit.Of(TotalPrice, Goods.PaymentType).IsCovered;

    /// <summary>What the confirmation and the notice of a shortage are told.</summary>
    protected ScreenData Order() => ScreenData.Of((GoodsKey, Goods), ("purchase_amount", PurchaseAmount), ("price", TotalPrice));

    protected abstract void OnPurchaseButtonClicked();

    protected void OnCloseButtonClicked(bool report, string text = "") => Answer(report ? new ScreenResultData(text) : null);

    private void OnAddButtonClicked() => SetAmount(PurchaseAmount + 1);

    private void OnRemoveButtonClicked() => SetAmount(PurchaseAmount - 1);

    private void SetAmount(int amount)
    {
        PurchaseAmount = Math.Max(1, Math.Min(amount, MaxCount));
        AddButton.ToggleInteractable(PurchaseAmount < MaxCount);
        RemoveButton.ToggleInteractable(PurchaseAmount > 1);
        AmountText.Text = DescribeAmount();
        PurchaseButton.SetPriceText(Localization.Format("Shop/shop_87", TotalPrice));
    }
}
