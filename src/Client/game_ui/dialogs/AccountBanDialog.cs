using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

/// <summary>Says that the player is shut out, and leads to the game's staff.</summary>
public sealed class AccountBanDialog : KeyedDialog
{
    [Fill]
    public Label DescriptionText { get; private set; }

    [Fill]
    public ButtonBase InquiryButton { get; private set; }

    public override void StartLoading(ScreenData screenData)
    {
        if (screenData.GetValue<string>("Description") is { Length: > 0 } text)
            DescriptionText.Text = text;
        Listen(InquiryButton, () => Close("Inquiry"));
        FinishLoading();
    }

    /// <summary>Reports an answer and closes the dialog.</summary>
    public void Close(string result)
    {
        Report(result);
        CloseScreen();
    }
}
