using Brannock.Utility;
using Engine;

/// <summary>Checks what a player has written for others to read, and tells them when it cannot be sent.</summary>
public static class PlayerText
{
    /// <summary>Whether a text has no bad word. Its letters need no look: a text field takes only those that can be seen, and the server no others.</summary>
    public static bool Accept(string text)
    {
        if (BadWordFilterManager.Instance?.Check(text) != true)
            return true;
        DecideDialog.ShowDialog(Localization.Get("System/ngword_title"), Localization.Get("System/ngword_description"));
        return false;
    }
}
