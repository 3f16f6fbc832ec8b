using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

/// <summary>Asks for one starter deck by its name alone, and has the server give it. It answers "Yes" or "Close", and then "Destroy".</summary>
public sealed class DefaultDeckDetailDialog : ScreenBase
{
    [Fill]
    private ButtonBase YesButton, CloseButton;

    [Fill]
    private Label DeckName;

    public override void StartLoading(ScreenData screenData)
    {
        var deckData = screenData.GetValue<DefaultDeckData>(DefaultDeckGift.DeckKey) ?? new();
        DeckName.Text = deckData.Name ?? "";
        YesButton.SetClickCallback(() =>
        {
            YesButton.Disable();
            DefaultDeckGift.Ask(deckData.Element, false, () => Answer(new ScreenResultData("Yes", screenData)), YesButton.Enable);
        });
        CloseButton.SetClickCallback(() => Answer(new ScreenResultData("Close")));
        FinishLoading();
    }

    private void Answer(ScreenResultData answer)
    {
        screenCallback?.Invoke(answer);
        ScreenManager.CloseScreen(this);
        screenCallback?.Invoke(new ScreenResultData("Destroy"));
    }
}
