/*
 * Shows the terms and tells its listeners, such as StartConsentDialog, when OnBack closes it.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

/// <summary>The terms.</summary>
public sealed class StartAgreementDialog : ScreenBase
{
    [Fill]
    private ButtonBase CloseButton;

    public delegate void DialogClosedEventHandler();

    /// <summary>Raised once, however the dialog was closed.</summary>
    public event DialogClosedEventHandler? OnClosed;

    public override void OnInitialize(ScreenData screenData) => CloseButton.SetClickCallback(OnBack);

    protected override void OnBack()
    {
        CloseScreen();
        var listeners = OnClosed;
        // Cleared before the listeners are called, so that a second OnBack finds none left.
        OnClosed = null;
        listeners?.Invoke();
    }
}
