/*
 * Shows the result of a recycling from the four values that RecycleReceiveData.Store returns. It
 * reads no balances itself, since the player's data already holds the new ones by then.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Shop;

/// <summary>Shows the free crystals and the medals before and after a recycling.</summary>
public sealed class RecycleCompletDialog : ShopDialog
{
    [Fill]
    private ButtonBase OKButton, Background;

    [Fill]
    private Label BeforeCrystalText, AfterCrystalText, BeforeMedalText, AfterMedalText;

    public override void OnInitialize(ScreenData screenData)
    {
        BeforeCrystalText.Text = ShopText.Number(screenData.GetValue<int>("BeforeCrystal"));
        AfterCrystalText.Text = ShopText.Number(screenData.GetValue<int>("AfterCrystal"));
        // The medals travel under the "Point" keys; the names must match those that Store writes.
        BeforeMedalText.Text = ShopText.Number(screenData.GetValue<int>("BeforePoint"));
        AfterMedalText.Text = ShopText.Number(screenData.GetValue<int>("AfterPoint"));
        OKButton.SetClickCallback(Cancel, true);
        Background.SetClickCallback(Cancel, true);
    }

    /// <summary>
    /// Both buttons end here, and the answer is None because there is nothing left to decide.
    /// </summary>
    protected override void Cancel() => Answer(new DialogResultData(DialogResult.None));
}
