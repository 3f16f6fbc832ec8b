using Brannock.ScreenManagement;
using Engine;

namespace Brannock.Utility;

/// <summary>Asks the player something, in front of everything else.</summary>
public static class ConfirmDialog
{
    /// <summary>Two buttons with their usual labels. Closing the dialog otherwise calls nobody. Whatever cannot be taken back is dangerous.</summary>
    public static void ShowDialog(
        string title, string message, string? yesLabel = null, Action? yesCallback = null, string? noLabel = null, Action? noCallback = null, Action? cancelCallback = null, bool isDangerous = false)
    {
        var data = ScreenData.Of(("CommonDialogData", new CommonDialogData { Type = DialogType.YesNo }), ("title_text", title), ("main_text", message), ("is_dangerous", isDangerous));
        Open("YesNoDialog", data, result =>
        {
            var answer = result.GetResultData()?.Result;
            if (answer == "Yes")
                yesCallback?.Invoke();
            else if (answer == "No")
                noCallback?.Invoke();
        });
    }

    /// <summary>For long messages. Closing the dialog counts as no.</summary>
    public static void ShowScrollDialog(string title, string message, string? yesLabel = null, Action? yesCallback = null, string? noLabel = null, Action? noCallback = null, Action? cancelCallback = null) =>
        Open("CommonScrollDialog", DialogType.YesNo, new CommonDialogData(title, message, yesLabel, noLabel), result =>
        {
            var answer = result.GetDialogResult()?.Result;
            if (answer == DialogResult.Yes)
                yesCallback?.Invoke();
            else if (answer is not null)
                noCallback?.Invoke();
        });

    /// <summary>The callback gets a <see cref="DialogResultData"/>, as it does from the next ones.</summary>
    public static void ShowYesNoDialog(string title, string message, string? yesLabel, string? noLabel, Action<ScreenResultBase>? callback, bool isDangerous = false) =>
        Open("CommonDialog", DialogType.YesNo, new CommonDialogData(title, message, yesLabel, noLabel) { IsDangerous = isDangerous }, callback);

    /// <summary>One button.</summary>
    public static void ShowYesDialog(string title, string message, string? btnLabel, Action<ScreenResultBase>? callback) =>
        Open("CommonDialog", DialogType.Yes, new CommonDialogData(title, message, btnLabel, null), callback);

    public static void ShowConfirmDialog(string title, string message, string? btnLabel, Action<ScreenResultBase>? callback) =>
        Open("CommonDialog", DialogType.Confirm, new CommonDialogData(title, message, btnLabel, null), callback);

    /// <summary>Asks before the player watches a battle.</summary>
    public static void ShowWatchingConfirmDialog(Action<ScreenResultBase>? callback) =>
        ShowWatching("SNS/SNS_1", "Watching/Watching_Confirm", callback);

    /// <summary>Asks before the player watches a battle of the past.</summary>
    public static void ShowReplayConfirmDialog(Action<ScreenResultBase>? callback) =>
        ShowWatching("Common/common_222", "Watching/Watching_Replay_Confirm", callback);

    /// <summary>Asks nothing: fill the text in first, then call <see cref="ShowDialog"/>.</summary>
    public static void ShowDialogFormat(Action? callback, string title, string message, params object?[] args)
    {
    }

    private static void ShowWatching(string title, string message, Action<ScreenResultBase>? callback) =>
        ShowYesNoDialog(Localization.Get(title), Localization.Get(message), Localization.Get("Common/common_1"), Localization.Get("Common/common_2"), callback);

    private static void Open(string dialogName, DialogType type, CommonDialogData texts, Action<ScreenResultBase>? callback)
    {
        texts.Type = type;
        Open(dialogName, ScreenData.Of(("CommonDialogData", texts)), callback);
    }

    private static void Open(string dialogName, ScreenData data, Action<ScreenResultBase>? callback) =>
        UIManager.Instance?.FrontDialogManager?.DisplayDialog(dialogName, data, ScreenOption.OnScreen, callback);
}
