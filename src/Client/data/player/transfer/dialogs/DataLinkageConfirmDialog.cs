/*
 * Base of the dialogs that show an account's id, name and level and wait for consent. A subclass's
 * OnInitialize calls this one first, which keeps the key from the screen data and wires the accept
 * button, and then calls Show with the account to display. Accept decides what follows; Link does
 * the transfer and opens the completion dialog only on success.
 */
using System.Globalization;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Const;

/// <summary>Shows an account before anything happens to it.</summary>
public abstract class DataLinkageConfirmDialog : DataLinkageDialog
{
    [Fill]
    private ButtonBase acceptButton;

    [Fill]
    private Label userIdText;

    [Fill]
    private Label userNameText;

    [Fill]
    private Label rankingText;

    private LinkageData? currentLinkageData;

    public override void OnInitialize(ScreenData screenData)
    {
        base.OnInitialize(screenData);
        currentLinkageData = screenData.GetValue<LinkageData>("linkage_data");
        // The field is read at the press, and the "!" checks nothing at run time, so whoever opens
        // the dialog must pass "linkage_data".
        acceptButton.SetClickCallback(() => Accept(currentLinkageData!));
    }

    protected abstract void Accept(LinkageData key);

    protected void Show(string? openId, string name, int level)
    {
        userIdText.Text = Localization.Format("DataLinkage/DataLinkage10", openId);
        userNameText.Text = Localization.Format("DataLinkage/DataLinkage11", name);
        rankingText.Text = Localization.Format("DataLinkage/DataLinkage12", level.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>Moves the account to this device.</summary>
    protected void Link(LinkageData key) => DataLinkage.DoLinkage(key, isLinked =>
    {
        if (isLinked)
            Open(DialogConst.DATA_LINKAGE_COMPLETE_DIALOG);
    });
}
