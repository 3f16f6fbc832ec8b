/*
 * Wires up a rating prompt: accepting raises an event for subscribers and then closes the dialog,
 * while the close, cancel and background buttons only close it.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

/// <summary>Asks whether the player would like to rate the game.</summary>
public sealed class CustomAppReviewDialog : ScreenBase
{
    [Fill] private ButtonBase closeButton;
    [Fill] private ButtonBase cancelButton;
    [Fill] private ButtonBase acceptButton;
    [Fill] private ButtonBase background;

    public delegate void ReviewAcceptButtonClicked();

    public event ReviewAcceptButtonClicked? OnReviewAcceptButtonClicked;

    public override void OnInitialize(ScreenData screenData)
    {
        acceptButton.SetClickCallback(Accept, true);
        foreach (var button in (ButtonBase[])[closeButton, cancelButton, background])
            button.SetClickCallback(CloseScreen, true);
    }

    private void Accept()
    {
        // Subscribers run before the dialog closes, so one that throws leaves it open.
        OnReviewAcceptButtonClicked?.Invoke();
        CloseScreen();
    }
}
