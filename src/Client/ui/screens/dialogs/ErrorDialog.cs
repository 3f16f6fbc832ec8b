using Brannock.ScreenManagement;
using Engine;

namespace Brannock.Utility;

/// <summary>Tells the player what went wrong, on a manager of its own that is there from the start of the game.</summary>
public static class ErrorDialog
{
    private static ScreenManager? _screenManager;
    private static string _defaultErrorDialog = "";

    /// <param name="screenManager">Shows the dialogs.</param>
    /// <param name="defaultErrorDialog">The dialog's name.</param>
    public static void Initialize(ScreenManager? screenManager, string defaultErrorDialog)
    {
        _screenManager = screenManager;
        _defaultErrorDialog = defaultErrorDialog;
    }

    /// <summary>Whether a screen is such a dialog itself.</summary>
    public static bool IsOne(ScreenBase screen) => screen.ScreenManager == _screenManager && screen.Name == _defaultErrorDialog;

    /// <summary>The callback runs however the dialog is left; never when there is nothing to show it on.</summary>
    public static void ShowDialog(string title, string message, Action? callback = null)
    {
        Log.Error($"[ERROR]: {title}:  {message}");
        if (!_screenManager.Exists())
        {
            Log.Error("[ErrorUtil]: ScreenManagerが設定されていないので、エラーダイアログを表示出来ません");
            return;
        }

        var data = ScreenData.Of(("title_text", title), ("main_text", message));
        _screenManager.ChangeScreen(_defaultErrorDialog, data, ScreenOption.OnScreen, _ => callback?.Invoke());
    }

    /// <param name="callback">See <see cref="ShowDialog"/>.</param>
    /// <param name="title">The title.</param>
    /// <param name="message">With placeholders for the values.</param>
    /// <param name="args">The values.</param>
    public static void ShowDialogFormat(Action? callback, string title, string message, params object?[] args) =>
        ShowDialog(title, Localization.Fill(message, args), callback);
}
