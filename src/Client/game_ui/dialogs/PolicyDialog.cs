/*
 * Fills the title and the body from the "title" and "text" values, once the base class has
 * initialised the dialog.
 */
using Brannock.ScreenManagement;
using Engine;

/// <summary>Shows rules and notices of the game.</summary>
public sealed class PolicyDialog : CommonDialog
{
    [Fill]
    private Label text;

    public override void OnInitialize(ScreenData screenData)
    {
        base.OnInitialize(screenData);
        SetText(TitleText, screenData.GetValue<string>("title"));
        SetText(text, screenData.GetValue<string>("text"));
    }
}
