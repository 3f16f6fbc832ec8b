using Brannock.ScreenManagement;
using Engine;

/// <summary>Tells the player what the game is waiting for. It stays until whoever opened it closes it.</summary>
public sealed class WaitDialog : ScreenBase
{
    [Fill]
    public Label? TitleText { get; private set; }

    [Fill]
    public Label? MainText { get; private set; }

    public override void StartLoading(ScreenData screenData)
    {
        if (TitleText is not null)
            TitleText.Text = screenData.GetValue<string>("title_text") ?? "";
        if (MainText is not null)
            MainText.Text = screenData.GetValue<string>("main_text") ?? "";
        FinishLoading();
    }

    /// <summary>The back key neither closes it nor reaches what lies below.</summary>
    public override void Android_OnEnterBackButton()
    {
    }
}
