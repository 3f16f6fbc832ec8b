using Brannock.Utility;
using Engine;

namespace Brannock.ScreenManagement;

/// <content>The way back from a screen that fails before the player can use it.</content>
public sealed partial class ScreenManager
{
    /// <summary>Where the player was, to go back to when the screen that took its place fails.</summary>
    private string? replacedScreenName;

    /// <summary>
    /// Ends a screen that cannot be used, and tells the player once. They are back at the screen before; where there is none, the screen around this one goes
    /// too, and from the last one the game returns to the title.
    /// </summary>
    internal void GiveUp(ScreenBase screen)
    {
        Log.Error($"[ScreenManager({Name})]: {screen.Name} could not be opened");
        var isPage = screen.HasCreateOption(ScreenOption._IsPreload);
        if (!isPage)
            CloseScreen(screen);
        if (screen.IsHidden)
            return;

        // Whatever was to follow the failure would have handed its locks back.
        UIManager.Instance?.ScreenMask?.ClearAllLocks();
        if (Mode != ScreenManagerMode.Dialog && ActiveScreen is null && replacedScreenName is { } earlier)
        {
            replacedScreenName = null;
            Open(earlier, null, ScreenOption.None, null);
            transition?.SetLoadableObject(ActiveScreen);

            // It has failed too, and found its own way.
            if (ActiveScreen is null)
                return;
        }

        if (!isPage && (Mode == ScreenManagerMode.Dialog || ActiveScreen is not null))
            Tell(screen, "Error/screen_main", null);
        else if (SceneObject.Parent?.GetComponentAbove<ScreenBase>() is { } around)
            around.ScreenManager.GiveUp(around);
        else
            Tell(screen, "Error/error_return_top_main", ApiCommonErrorHandler.ReturnToHome);
    }

    private static void Tell(ScreenBase failed, string term, Action? then)
    {
        if (!ErrorDialog.IsOne(failed))
            ErrorDialog.ShowDialog(Localization.Get("Error/error_return_top_title"), Localization.Get(term), then);
    }

    /// <summary>Lets a screen do its own part. Answers whether it went well.</summary>
    private bool Try(ScreenBase screen, Action step)
    {
        try
        {
            step();
            return true;
        }
        catch (Exception error)
        {
            Log.Failure($"[ScreenManager({Name})]: {screen.Name}", error);
            return false;
        }
    }
}
