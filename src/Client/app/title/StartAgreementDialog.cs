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

    public override void OnInitialize(ScreenData screenData) => CloseButton.SetClickCallback(closeDialog);

    public override void Android_OnEnterBackButton()
    {
        base.Android_OnEnterBackButton();
        if (!this.Exists())
            RaiseClosed();
    }

    private void closeDialog()
    {
        CloseScreen();
        RaiseClosed();
    }

    private void RaiseClosed()
    {
        var listeners = OnClosed;
        OnClosed = null;
        listeners?.Invoke();
    }
}
