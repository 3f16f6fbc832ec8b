using Brannock.Utility;
using Engine;

/// <summary>Passes a message on to the world outside the game. On a desktop that is the clipboard, which takes no picture.</summary>
public static class NativeShareAdapter
{
    public static void Share(string message, string url, string? imagePath)
    {
        Clipboard.Text = $"{message}{Environment.NewLine}{url}";
        DecideDialog.ShowDialog(Localization.Get("FriendInvitation/FriendInvitation1"), Localization.Get("FriendInvitation/copied"));
    }
}
