using Brannock.ScreenManagement;
using Brannock.Transitions;
using Engine;
using Game.Battle;
using Game.Const;

/// <summary>What the player is told or asked about a battle's connection. Each callback runs once, after its dialog has gone.</summary>
internal static class BattleDialogs
{
    public static ScreenManager? Front => UIManager.Instance?.FrontDialogManager;

    public static string ConnectErrorText(int code) => WithCode("Error/connect_error_main", $"{code}");

    public static string WithCode(string term, string? errorCode) =>
        string.IsNullOrEmpty(errorCode) ? Localization.Get(term) : $"{Localization.Get(term)}\n{Localization.Format("Error/error_code", errorCode)}";

    public static ScreenData Texts(string titleTerm, string text)
    {
        var data = new ScreenData();
        data.SetValue("title_text", Localization.Get(titleTerm));
        data.SetValue("main_text", text);
        return data;
    }

    public static void Notice(string titleTerm, string text, Action? onClosed) => Show(DialogConst.OK_DIALOG, Texts(titleTerm, text), _ => onClosed?.Invoke());

    /// <summary>Leaves the room and whatever waits for it, and leads to the title.</summary>
    public static void LeaveForTitle(string titleTerm, string text)
    {
        BattleConnectManager.Leave();
        TransitionManager.Instance?.ForceEndTransition();
        Notice(titleTerm, text, BattleManager.LeaveToTop);
    }

    /// <summary>The answer is null when the player has closed the question without one.</summary>
    /// <param name="isNoDangerous">Whether a no cannot be taken back.</param>
    public static void Ask(string titleTerm, string text, Action<bool?> onAnswer, bool isNoDangerous = false)
    {
        var data = Texts(titleTerm, text);
        data.SetValue("is_no_dangerous", isNoDangerous);
        Show(DialogConst.YES_NO_DIALOG, data, result => onAnswer(result switch { "Yes" => true, "No" => false, _ => null }));
    }

    /// <summary>The battle cannot go on, and its connection is left. Unless an action is given, the dialog leads to the title.</summary>
    public static void Error(string titleTerm, string text, string? button = null, Action? action = null)
    {
        // A battle that has not begun would stay behind its mask or loading screen, and has no other way out.
        if (BattleManager.Instance is not { IsLoaded: true } battle || BattleUI.Instance?.FrontDialogManager is not { } dialogs)
        {
            LeaveForTitle(titleTerm, text);
            return;
        }

        battle.CurrentStep?.Abandon();
        BattleConnectManager.Leave();
        dialogs.CloseAllActiveScreen();
        dialogs.DisplayDialog("BattleErrorDialog", BattleErrorDialog.CreateBattleErrorDialogData(Localization.Get(titleTerm), text, button, action), ScreenOption.OnScreen);
    }

    private static void Show(string dialog, ScreenData data, Action<string?> onResult)
    {
        var isAnswered = false;
        UIManager.Instance?.FrontDialogManager?.DisplayDialog(dialog, data, ScreenOption.OnScreen, result =>
        {
            // A dialog reports a button and then its end, but the back key only once.
            if (isAnswered)
                return;
            isAnswered = true;
            Timer.After(0, () => onResult(result.GetResultData()?.Result), UIManager.Instance);
        });
    }
}
