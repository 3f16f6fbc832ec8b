/*
 * Requests a transfer key and, once it has arrived, closes itself and opens the dialog that shows
 * it. The button stays disabled from the press until an answer without a key.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

/// <summary>On the old device: makes the key with which the account can move.</summary>
public sealed class DataLinkageSettingsDialog : DataLinkageDialog
{
    [Fill]
    private ButtonBase generateInfoButton;

    public override void OnInitialize(ScreenData screenData)
    {
        base.OnInitialize(screenData);
        generateInfoButton.SetClickCallback(Generate);
    }

    private void Generate()
    {
        generateInfoButton.Disable();
        DataLinkageGenerator.GenerateLinkageInfo(Show);
    }

    private void Show(LinkageData? key)
    {
        // The answer comes through a callback, by which time the dialog may be gone.
        if (!this.Exists())
            return;
        if (key is null)
        {
            generateInfoButton.Enable();
            return;
        }

        SetPopupType(PopupType.None);
        CloseScreen();
        Open("DataLinkageSettingsLinkInfoDialog", ScreenData.Of(("linkage_info", key)));
    }
}
