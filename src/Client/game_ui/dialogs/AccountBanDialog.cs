using Brannock.ScreenManagement;

/// <summary>Says that the player is shut out, and leads to the game's staff.</summary>
public sealed class AccountBanDialog : KeyedDialog
{
    public override void StartLoading(ScreenData screenData)
    {
        base.StartLoading(screenData);
        if (screenData.GetValue<string>("Description") is { Length: > 0 } text)
            MainText!.Text = text;
    }

    public void OnClickInquiry() => Answer("Inquiry");

    public void OnClickClose() => Answer("Close");
}
