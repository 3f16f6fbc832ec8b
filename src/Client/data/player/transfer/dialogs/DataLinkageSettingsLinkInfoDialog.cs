/*
 * Shows the id and password of the key passed as "linkage_info", which must be present because it
 * is used at once. The copy button's callback captures that key, so each press copies the same
 * note and triggers the notice again.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

/// <summary>On the old device: shows the key, which the player writes down or copies.</summary>
public sealed class DataLinkageSettingsLinkInfoDialog : DataLinkageDialog
{
    [Fill]
    private Label userIdText;

    [Fill]
    private Label passwordText;

    [Fill]
    private ButtonBase copyButton;

    [Fill]
    private Animator copiedNotice;

    public override void OnInitialize(ScreenData screenData)
    {
        base.OnInitialize(screenData);
        var key = screenData.GetValue<LinkageData>("linkage_info")!;
        userIdText.Text = key.LinkageId;
        passwordText.Text = key.LinkagePassowrd;
        copyButton.SetClickCallback(() =>
        {
            Clipboard.Text = key.ToNote();
            copiedNotice.SetTrigger("Show");
        });
    }
}
