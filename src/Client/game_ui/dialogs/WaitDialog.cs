using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

/// <summary>
/// Tells the player what the game is waiting for. It stays until whoever opened it closes it. With "can_cancel" the player may stop waiting, and it answers "Cancel".
/// </summary>
public sealed class WaitDialog : KeyedDialog
{
    private bool canCancel;

    [Fill]
    private ButtonBase CancelButton;

    public override void StartLoading(ScreenData screenData)
    {
        Show(TitleText, screenData.GetValue<string>("title_text") ?? "");
        Show(MainText, screenData.GetValue<string>("main_text") ?? "");
        canCancel = screenData.GetValue<bool>("can_cancel");
        CancelButton.SetActive(canCancel);
        Listen(CancelButton, Cancel);
        FinishLoading();
    }

    /// <summary>Where the player has to wait, the back key neither closes it nor reaches what lies below.</summary>
    public override void Android_OnEnterBackButton()
    {
        if (canCancel && canClose)
            CancelButton.DoClick();
    }

    /// <summary>Whoever has begun something by Enter does not take it back by one press more.</summary>
    public override void OnEnterKey()
    {
    }

    private void Cancel()
    {
        CloseScreen();
        Report("Cancel");
    }
}
