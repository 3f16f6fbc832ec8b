/*
 * Lets the player accept the terms only after opening them. The accept button starts disabled, and
 * closing StartAgreementDialog enables it; accepting then leads on to the dialog for the user
 * name, while declining reports "Close" to the caller.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Const;

/// <summary>Asks a new player to accept the terms, once they have looked at them.</summary>
public sealed class StartConsentDialog : ScreenBase
{
    [Fill]
    private ButtonBase ViewAgreementButton;

    [Fill]
    private ButtonBase DontAcceptButton;

    [Fill]
    private ButtonBase AcceptButton;

    /// <summary>
    /// Kept so that accepting can hand it on to the next dialog.
    /// </summary>
    private ScreenData screenData = ScreenData.Empty;

    public override void OnInitialize(ScreenData screenData)
    {
        this.screenData = screenData;
        ViewAgreementButton.SetClickCallback(onViewAgreementClicked, true);
        DontAcceptButton.SetClickCallback(onDontAcceptButtonClicked, true);
        AcceptButton.SetClickCallback(onAcceptButtonClicked, true);
        AcceptButton.Disable();
    }

    /// <summary>Leads on: first to the terms, then past them.</summary>
    public override void OnEnterKey()
    {
        // Enter presses ViewAgreementButton while accepting is disabled, and AcceptButton
        // afterwards.
        if (canClose)
            (AcceptButton.IsInteractable ? AcceptButton : ViewAgreementButton).Press();
    }

    private void onViewAgreementClicked()
    {
        // If no dialog comes back, nothing is attached and AcceptButton stays disabled.
        if (ScreenManager.DisplayDialog<StartAgreementDialog>(DialogConst.START_AGREEMENT_DIALOG, null, ScreenOption.OnScreen) is { } terms)
            terms.OnClosed += AcceptButton.Enable;
    }

    private void onAcceptButtonClicked()
    {
        // Taken before closing, because the next dialog is opened after this screen has closed.
        var manager = ScreenManager;
        CloseScreen();
        manager.DisplayDialog(DialogConst.START_USER_NAME_DIALOG, screenData, ScreenOption.OnScreen);
    }

    private void onDontAcceptButtonClicked()
    {
        screenCallback?.Invoke(new ScreenResultData("Close"));
        CloseScreen();
    }
}
