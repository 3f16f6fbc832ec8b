using Brannock.Utility;
using Engine;

/// <summary>Checks what a player has written for others to read, and tells them when it cannot be sent.</summary>
public static class PlayerText
{
    /// <summary>Whether a text has no bad word and only characters that everybody can read. Signs that only separate are not looked at.</summary>
    public static bool Accept(string text, bool mayHaveLines)
    {
        var letters = BadWordFilterManager.SimbolTrim(text);
        return Tell(!HasBadWord(letters) && BadWordFilterManager.ValidateInput(letters, mayHaveLines));
    }

    /// <summary>Whether a text, which may have any characters, has no bad word.</summary>
    public static bool AcceptWords(string text) => Tell(!HasBadWord(text));

    private static bool HasBadWord(string text) => BadWordFilterManager.Instance?.Check(text) == true;

    private static bool Tell(bool isAccepted)
    {
        if (!isAccepted)
            DecideDialog.ShowDialog(Localization.Get("System/ngword_title"), Localization.Get("System/ngword_description"));
        return isAccepted;
    }
}
