using Brannock.ScreenManagement;

namespace Brannock.Utility;

/// <summary>Tells the player something that they can only acknowledge, in front of everything else.</summary>
public static class DecideDialog
{
    /// <summary>One button with its usual label; the callback runs once, however the dialog is left.</summary>
    public static void ShowDialog(string title, string message, string? yesLabel = null, Action? yesCallback = null, Action? cancelCallback = null)
    {
        var data = ScreenData.Of(
            ("CommonDialogData", new CommonDialogData { Type = DialogType.Yes }), ("title_text", title), ("main_text", message), ("OnPreClose", yesCallback));
        UIManager.Instance?.FrontDialogManager?.DisplayDialog("OkDialog", data, ScreenOption.OnScreen);
    }

    /// <summary>Tells nothing: fill the text in first, then call <see cref="ShowDialog"/>.</summary>
    public static void ShowDialogFormat(Action? callback, string title, string message, params object?[] args)
    {
    }
}
