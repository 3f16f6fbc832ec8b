using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

namespace Game.Shop;

/// <summary>The last word before a purchase in the shop. It sends one order at most, however that ends.</summary>
public abstract class PurchaseDialog : PayingDialog
{
    [Fill]
    protected ButtonBase PurchaseButton;

    [Fill]
    protected ButtonBase CloseButton;

    [Fill]
    protected Purse Balances;

    [Fill]
    private ButtonBase Background;

    public override void OnLateInitialize(ScreenData screenData)
    {
        OnClick(Decline, CloseButton, Background);
        OnClick(() =>
        {
            PurchaseButton.Disable();
            OnPurchaseButtonClicked();
        }, PurchaseButton);
    }

    protected abstract void OnPurchaseButtonClicked();

    /// <summary>The player leaves by a button.</summary>
    protected virtual void Decline() => Cancel();

    protected override void CatchUp()
    {
        base.CatchUp();
        Holdings.ReloadLimits();
    }
}
