/*
 * Fills its icon, text and button from the present under "receiveItem", and finishes loading even
 * when there is none. A tap on the button answers through GoTo of the base class.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

/// <summary>Shows the one present that was received.</summary>
public sealed class PresentBoxResultDialog : PresentBoxResultDialogBase
{
    [Fill] private ItemIcon ItemImage;
    [Fill] private Label ItemText;
    [Fill] private ButtonBase GotoButton;

    public override void StartLoading(ScreenData screenData)
    {
        if (screenData.GetValue<PresentRewardItem>("receiveItem") is { } present)
        {
            ItemImage.Show(present);
            ItemText.Text = $"{present.FindName()}  {present.ToNumText()}";
            ShowWarningFor(present);
            var destination = GotoName(present.RewardType);
            // GotoName is empty for a kind without a destination, such as Playmat, and the button
            // is then hidden.
            GotoButton.SetActive(destination.Length > 0);
            GotoButton.SetText(destination);
            GotoButton.SetClickCallback(() => GoTo(present));
        }

        FinishLoading();
    }
}
