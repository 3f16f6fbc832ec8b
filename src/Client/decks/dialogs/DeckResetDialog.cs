using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

/// <summary>Asks whether the deck under edit goes back to what was saved ("Revert") or is emptied ("Reset"). Whoever cancels gives no answer.</summary>
public sealed class DeckResetDialog : ScreenBase
{
    public const string Revert = "Revert";
    public const string Reset = "Reset";

    [Fill]
    private ButtonBase RevertButton, ResetButton, CancelButton, Background;

    protected override void OnStarted()
    {
        RevertButton.SetClickCallback(() => Answer(Revert));
        ResetButton.SetClickCallback(() => Answer(Reset));
        CancelButton.SetClickCallback(CloseScreen);
        Background.SetClickCallback(CloseScreen);
    }

    private void Answer(string result)
    {
        SetPopupType(PopupType.None);
        screenCallback?.Invoke(new ScreenResultData(result));
        CloseScreen();
    }
}
