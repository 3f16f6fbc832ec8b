using Brannock.ScreenManagement;
using Engine;
using Game.Battle;

/// <summary>Tells the player about troubles of a battle. Afterwards he is back at the title.</summary>
internal static class BattleErrors
{
    public static void Show(string titleTerm, string text)
    {
        var data = new ScreenData();
        data.SetValue("title_text", Localization.Get(titleTerm));
        data.SetValue("main_text", text);
        UIManager.Instance?.FrontDialogManager?.DisplayDialog("OkDialog", data, ScreenOption.OnScreen, _ => BattleManager.LeaveToTop());
    }

    /// <summary>The connection is of no more use.</summary>
    public static void ShowConnectError(string errorCode) =>
        Show("Error/connect_error_title", $"{Localization.Get("Error/connect_error_main")}\n{Localization.Format("Error/error_code", errorCode)}");
}
