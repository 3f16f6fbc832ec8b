/*
 * Checks the crystals, then opens the confirmation or the shortage alert with the same kind of
 * order. OnConfirmed decides from the result whether to close or to start over for another
 * purchase.
 */
using Brannock.ScreenManagement;
using Brannock.WebviewManagement;
using Game.Const;
using Game.Shop;

/// <summary>Sells the "fixed_pack", again and again up to its limit.</summary>
public sealed class ShopFixedPack : CardSetDialog
{
    public const string Key = "fixed_pack";

    protected override string GoodsKey => Key;

    protected override bool ReportsClosing => true;

    protected override string AddressOf(string banner) => $"{GameDatabase.ResourceConfig.Url}/shop/fixed_pack/ja/{banner}";

    protected override void OnDescriptionButtonClicked()
    {
        if (Goods is FixedPack { WebviewUrl: { Length: > 0 } page })
            WebViewManager.Instance?.DisplayWebpage(page);
    }

    protected override void OnPurchaseButtonClicked()
    {
        if (CrystalCheck())
            Open(DialogConst.SHOP_FIXED_PACK_CONFIRM_DIALOG, Order(), OnConfirmed);
        else
            ShowShortage(DialogConst.SHOP_FIXED_PACK_ALERT_DIALOG);
    }

    private void OnConfirmed(ScreenResultBase answer)
    {
        // None, or an answer without this data, matches no case and leaves the dialog open with
        // its quantity.
        switch (answer.GetData<ShopFixedPackConfirmDialogData>()?.Result)
        {
            // With 0 left the dialog closes before the limit notice; a null Remaining fails this
            // test and falls to the plain Yes below.
            case DialogResult.Yes when Remaining < 1:
                OnCloseButtonClicked(true);
                ShopNotices.OnLimitedCountDialog(((FixedPack)Goods).PurchasableCount);
                break;
            case DialogResult.Yes:
                // Running init again sets the quantity back to 1 and works out the buttons from
                // the current Remaining.
                init();
                break;
            case DialogResult.No:
                OnCloseButtonClicked(true);
                break;
        }
    }
}
