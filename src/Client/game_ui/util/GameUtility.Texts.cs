using System.Globalization;

public static partial class GameUtility
{
    /// <summary>How far the full-width letters and digits stand behind those of ASCII.</summary>
    private const int WidthDistance = 0xFEE0;

    private const int KanaDistance = 'ァ' - 'ぁ';

    /// <summary>Turns full-width letters and digits into those of ASCII.</summary>
    public static string ToHalfWidth(string text) => Shift(text, -WidthDistance, ('０', '９'), ('ａ', 'ｚ'), ('Ａ', 'Ｚ'));

    /// <inheritdoc cref="ToHalfWidth(string)"/>
    public static char ToHalfWidth(char letter) => ToHalfWidth(letter.ToString())[0];

    public static string ToFullWidth(string text) => Shift(text, WidthDistance, ('0', '9'), ('a', 'z'), ('A', 'Z'));

    public static string ToKatakana(string text) => Shift(text, KanaDistance, ('ぁ', 'ん'));

    public static string ToHiragana(string text) => Shift(text, -KanaDistance, ('ァ', 'ン'));

    /// <summary>How often a text occurs in another one, without overlaps.</summary>
    public static int CountOf(string target, string text)
    {
        ArgumentException.ThrowIfNullOrEmpty(text);
        return target.AsSpan().Count(text);
    }

    /// <summary>Joins the last lines of a text until it holds no more line feeds than allowed. Answers its new length.</summary>
    public static int DeleteNewline(ref string value, int leaveCount)
    {
        var end = 0;
        for (; leaveCount > 0; leaveCount--)
        {
            var feed = value.IndexOf('\n', end);
            if (feed < 0)
                return value.Length;
            end = feed + 1;
        }

        value = value[..end] + value[end..].Replace("\n", "", StringComparison.Ordinal);
        return value.Length;
    }

    /// <summary>A card's value in a battle, and in colour by how much it differs from what the card has of itself.</summary>
    public static string GetCardParameterBuffText(int current, int master)
    {
        var difference = (current - master) switch
        {
            0 => "",
            > 0 and var more => $"<color=#0048ff>(+{more})</color>",
            var less => $"<color=#e72f2f>(-{-less})</color>",
        };
        return string.Create(CultureInfo.InvariantCulture, $"{current}{difference}");
    }

    private static string Shift(string text, int distance, params ReadOnlySpan<(char First, char Last)> ranges)
    {
        var letters = text.ToCharArray();
        foreach (ref var letter in letters.AsSpan())
        {
            foreach (var (first, last) in ranges)
            {
                if (letter < first || letter > last)
                    continue;
                letter = (char)(letter + distance);
                break;
            }
        }

        return new string(letters);
    }
}
