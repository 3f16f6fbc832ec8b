/*
 * Offers one button that leads to the input dialog; no data is passed on, since the key is entered
 * there.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Const;

/// <summary>On the new device: the way in.</summary>
public sealed class DataLinkageStartLinkDialog : DataLinkageDialog
{
    [Fill]
    private ButtonBase dataLinkButton;

    public override void OnInitialize(ScreenData screenData)
    {
        base.OnInitialize(screenData);
        dataLinkButton.SetClickCallback(() => Open(DialogConst.DATA_LINKAGE_INPUT_DIALOG));
    }
}
