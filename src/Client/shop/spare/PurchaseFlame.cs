/*
 * Lets its owner set the texts and the new and sale icons of an offer. It holds no purchase logic:
 * the owner fetches the button and attaches the click action itself.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

/// <summary>A frame for an offer that is told in words.</summary>
public sealed class PurchaseFlame : ScreenBase
{
    [Fill]
    private Label TitleText, DescriptionText;

    [Fill]
    private SceneObject NewIcon, SaleIcon;

    [Fill]
    private ButtonBase PurchaseButton;

    public void SetTitleText(string text) => TitleText.Text = text;

    public void SetDescriptionText(string text) => DescriptionText.Text = text;

    public void SetActiveNewIcon(bool active) => NewIcon.SetActive(active);

    public void SetActiveSaleIcon(bool active) => SaleIcon.SetActive(active);

    public ButtonBase GetPurchaseButton() => PurchaseButton;
}
