using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

/// <summary>Answers with the id of a deck as a developer has typed it, or with "Close".</summary>
public sealed class BattleDeckDialog : ScreenBase
{
    [Fill] private ButtonBase BattleButton, CloseButton;
    [Fill] private InputField DeckId;

    protected override void OnStarted()
    {
        BattleButton.SetClickCallback(() => Answer(DeckId.Text));
        CloseButton.SetClickCallback(() => Answer("Close"));
    }

    private void Answer(string result)
    {
        screenCallback?.Invoke(new ScreenResultData(result));
        CloseScreen();
    }
}
