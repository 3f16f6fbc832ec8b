using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

/// <summary>A dialog that reads plain texts and answers with a word. A template may lack the labels.</summary>
public abstract class KeyedDialog : ScreenBase
{
    [Fill]
    public Label? TitleText { get; private set; }

    [Fill]
    public Label? MainText { get; private set; }

    /// <summary>The back key answers like the button that closes, whether or not there is one to be seen.</summary>
    protected override void OnBack()
    {
        Report("Close");
        CloseScreen();
    }

    /// <summary>Without a text the label keeps the one that it has.</summary>
    protected static void Show(Label? label, string? text)
    {
        if (text is not null)
            label?.Text = text;
    }

    protected static void Listen(ButtonBase? button, ButtonBase.OnClickCallback onClick) => button?.SetClickCallback(onClick, true);

    protected void Report(string result) => screenCallback?.Invoke(new ScreenResultData(result));

    /// <summary>Reports the answer; then the dialog closes and says that too, unless it is to stay.</summary>
    protected void Answer(string result, bool stays)
    {
        Report(result);
        if (stays)
            return;
        CloseScreen();
        Report("Destroy");
    }
}
