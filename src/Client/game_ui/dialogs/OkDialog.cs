using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Const;

/// <summary>Says something to the player. Whoever opens it hears of one press twice: of the answer, and of the end of the dialog.</summary>
public sealed class OkDialog : KeyedDialog
{
    [Fill]
    public ButtonBase? YesButton { get; private set; }

    [Fill]
    public ButtonBase? CloseButton { get; private set; }

    /// <summary>Whether the dialog stays after its answer, for whoever opened it to close.</summary>
    public bool IsYesActionDestroy { get; private set; }

    /// <inheritdoc cref="IsYesActionDestroy"/>
    public bool IsCloseActionDestroy { get; private set; }

    /// <summary>Shows a text over everything. The callback runs for each report of the dialog.</summary>
    public static void DisplayDialog(string title, string main, Action? callback)
    {
        var data = ScreenData.Of(("title_text", title), ("main_text", main));
        UIManager.Instance?.FrontDialogManager?.DisplayDialog(DialogConst.OK_DIALOG, data, ScreenOption.OnScreen, _ => callback?.Invoke());
    }

    public override void StartLoading(ScreenData screenData)
    {
        Show(TitleText, screenData.GetValue<string>("title_text") ?? "");
        Show(MainText, screenData.GetValue<string>("main_text") ?? "");
        IsYesActionDestroy = screenData.GetValue<bool>("is_yes_destroy");
        IsCloseActionDestroy = screenData.GetValue<bool>("is_close_destroy");
        Listen(YesButton, () => Answer("Yes", IsYesActionDestroy));
        Listen(CloseButton, () => Answer("Close", IsCloseActionDestroy));
        CloseButton?.SetActive(screenData.GetValue<bool>("is_active_close_button"));
        FinishLoading();
    }
}
