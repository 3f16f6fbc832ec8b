using System.Globalization;
using System.Text;

namespace Server;

/// <summary>Holds what players type to the limits of the game's own input fields.</summary>
internal static class TypedText
{
    /// <summary>How far the full-width forms of ASCII stand behind it.</summary>
    private const int WidthDistance = '！' - '!';

    private const char EmojiJoiner = '\u200D';

    /// <summary>The marks that a name may have beside letters and digits.</summary>
    private const string NameMarks = "- _.,/=!:;?~\u3000．＿，／＝－！：；＋～？…、。・";

    /// <summary>A player's name, which everybody has to be able to read and type.</summary>
    /// <exception cref="Refusal">It is blank, too long or has other characters.</exception>
    public static string Name(string text, int longest) => Check(text, longest, mayBeEmpty: false, text.All(IsOfName));

    /// <summary>A text of one line.</summary>
    /// <exception cref="Refusal">It is blank, too long or holds what cannot be seen.</exception>
    public static string Line(string text, int longest, bool mayBeEmpty = false) => Check(text, longest, mayBeEmpty, IsWriting(text));

    /// <summary>Whether <see cref="Line"/> would take it, for callers with a refusal of their own.</summary>
    public static bool IsLine(string text, int longest) => text.Length <= longest && !string.IsNullOrWhiteSpace(text) && IsWriting(text);

    /// <summary>A text that may have line breaks, but none around it.</summary>
    /// <exception cref="Refusal">It is blank, too long or holds what cannot be seen.</exception>
    public static string Lines(string text, int longest, bool mayBeEmpty = false) => Check(text, longest, mayBeEmpty, IsWriting(text.Replace("\n", ""))).Trim('\n');

    /// <summary>A number or id as the server knows it: players type it in full width too, and in the groups that the game shows.</summary>
    public static string Key(string text) =>
        string.Concat(text.Where(letter => !char.IsWhiteSpace(letter)).Select(letter => letter is >= '！' and <= '～' ? (char)(letter - WidthDistance) : letter));

    private static string Check(string text, int longest, bool mayBeEmpty, bool hasFittingLetters)
    {
        if (text.Length > longest || (!mayBeEmpty && string.IsNullOrWhiteSpace(text)))
            throw new Refusal($"1～{longest}文字で入力してください。", $"Please enter 1 to {longest} characters.");
        if (!hasFittingLetters)
            throw new Refusal("使用できない文字が含まれています。", "The text contains characters that cannot be used.");
        return text;
    }

    private static bool IsOfName(char letter) => letter
        is (>= 'a' and <= 'z') or (>= 'A' and <= 'Z') or (>= '0' and <= '9') or (>= 'Ａ' and <= 'Ｚ') or (>= '０' and <= '９')
        or (>= '\u4E00' and <= '\u9FA5') or (>= '\u3040' and <= '\u30FF')
        || NameMarks.Contains(letter);

    /// <summary>Whether a text has only letters, marks and emoji, of any kind. What steers it unseen could make it read as something else to others.</summary>
    private static bool IsWriting(string text) => text.EnumerateRunes().All(rune => rune.Value == EmojiJoiner || (rune != Rune.ReplacementChar && Rune.GetUnicodeCategory(rune)
        is not (UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator
            or UnicodeCategory.PrivateUse or UnicodeCategory.OtherNotAssigned)));
}
