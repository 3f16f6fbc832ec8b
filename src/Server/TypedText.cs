namespace Server;

/// <summary>Holds what players type to the limits of the game's own input fields.</summary>
internal static class TypedText
{
    /// <summary>A name or another text of one line.</summary>
    /// <exception cref="Refusal">It is blank, too long or holds control characters.</exception>
    public static string Line(string text, int longest, bool mayBeEmpty = false) => Check(text, longest, mayBeEmpty, char.IsControl);

    /// <summary>Whether <see cref="Line"/> would take it, for callers with a refusal of their own.</summary>
    public static bool IsLine(string text, int longest) => text.Length <= longest && !string.IsNullOrWhiteSpace(text) && !text.Any(char.IsControl);

    /// <summary>A text that may have line breaks.</summary>
    /// <exception cref="Refusal">It is blank, too long or holds other control characters.</exception>
    public static string Lines(string text, int longest, bool mayBeEmpty = false) =>
        Check(text, longest, mayBeEmpty, letter => letter != '\n' && char.IsControl(letter));

    private static string Check(string text, int longest, bool mayBeEmpty, Func<char, bool> isForbidden)
    {
        if (text.Length > longest || (!mayBeEmpty && string.IsNullOrWhiteSpace(text)))
            throw new Refusal($"1～{longest}文字で入力してください。", $"Please enter 1 to {longest} characters.");
        if (text.Any(isForbidden))
            throw new Refusal("使用できない文字が含まれています。", "The text contains characters that cannot be used.");
        return text;
    }
}
