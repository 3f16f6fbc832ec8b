using Engine;
using Game.Battle;

/// <summary>Tells the player about troubles of a battle. Afterwards he is back at the title.</summary>
internal static class BattleErrors
{
    public static void Show(string titleTerm, string text) => OkDialog.DisplayDialog(Localization.Get(titleTerm), text, BattleManager.LeaveToTop);

    /// <summary>The connection is of no more use.</summary>
    public static void ShowConnectError(string errorCode) =>
        Show("Error/connect_error_title", $"{Localization.Get("Error/connect_error_main")}\n{Localization.Format("Error/error_code", errorCode)}");
}
