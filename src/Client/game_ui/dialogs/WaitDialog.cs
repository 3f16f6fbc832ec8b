using Brannock.ScreenManagement;
using Engine;

/// <summary>Tells the player what the game is waiting for. It stays until whoever opened it closes it.</summary>
public sealed class WaitDialog : KeyedDialog
{
    public override void StartLoading(ScreenData screenData)
    {
        Show(TitleText, screenData.GetValue<string>("title_text") ?? "");
        Show(MainText, screenData.GetValue<string>("main_text") ?? "");
        FinishLoading();
    }

    /// <summary>The back key neither closes it nor reaches what lies below.</summary>
    public override void Android_OnEnterBackButton()
    {
    }
}
