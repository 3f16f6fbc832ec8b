using System.Buffers;

namespace Engine;

/// <summary>Where a line may end: between words, and between most characters of Japanese.</summary>
internal static class LineBreaking
{
    /// <summary>Shows as nothing, and keeps what stands around it on one line.</summary>
    public const char Joiner = '\u2060';

    private static readonly SearchValues<char> neverFirst = SearchValues.Create(
        ",.:;!?)]}%°′″’”»…‥‐–、。，．・：；？！゛゜ヽヾゝゞ々〻ー）］｝〕〉》」』】〙〗〟％℃〜～"
        + "ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶㇰㇱㇲㇳㇴㇵㇶㇷㇸㇹㇺㇻㇼㇽㇾㇿ｡｣､･ｧｨｩｪｫｬｭｮｯｰﾞﾟ");

    private static readonly SearchValues<char> neverLast = SearchValues.Create("([{“‘«（［｛〔〈《「『【〘〖〝｢￥＄￡＃№");

    private static readonly SearchValues<char> endsPhrase = SearchValues.Create("、。，．・：；！？…");

    /// <summary>The endings of a verb's stem. Between two kanji they make one word, as in 引き継ぐ, 受け取る or 折り目.</summary>
    private static readonly SearchValues<char> endsStem = SearchValues.Create("きぎちびみりけえ");

    private static readonly SearchValues<char> closing = SearchValues.Create("）］｝〕〉》」』】");

    private static readonly SearchValues<char> neverApart = SearchValues.Create("…‥—―");

    public static bool MayBreak(int before, int after)
    {
        if (IsSpace(after))
            return false;
        if (IsSpace(before))
            return true;
        if (IsIn(neverFirst, after) || IsIn(neverLast, before) || (before == after && IsIn(neverApart, before)) || IsMark(after))
            return false;
        return IsWide(before) || IsWide(after) || (before == '-' && char.IsAsciiLetter((char)after));
    }

    /// <summary>
    /// Whether a reader takes a breath here, given that a line may end here at all. In Japanese that is behind punctuation, and where the
    /// particle or ending of one phrase meets the next word. "の" ties two nouns together; "ん", "お" and "ご" belong to the word that follows,
    /// and お気に入り is one word.
    /// </summary>
    /// <param name="earlier">The character ahead of the one before, 0 where there is none.</param>
    /// <param name="before">The last one of the line.</param>
    /// <param name="after">The first one of the next.</param>
    public static bool StartsPhrase(int earlier, int before, int after)
    {
        if (IsKanji(earlier) && IsIn(endsStem, before) && IsKanji(after))
            return false;
        if ((earlier, before, after) is ('気', 'に', '入'))
            return false;
        if (IsHiragana(after) && IsParticle(earlier, before))
            return before is not ('に' or 'と') || after is not ('は' or 'も' or 'の');
        if (IsHiragana(before) || IsIn(closing, before))
            return before is 'を' || (!IsHiragana(after) && before is not ('の' or 'ん' or 'お' or 'ご'));
        return IsSpace(before) || !(IsWide(before) || IsWide(after)) || IsIn(endsPhrase, before) || IsIn(neverLast, after);
    }

    /// <summary>Whether "の" ties a word to the one before, which is the next best place for a line to start.</summary>
    public static bool StartsNoun(int before, int after) => before is 'の' && !IsHiragana(after);

    /// <param name="last">The last character that is no space.</param>
    /// <param name="after">What follows it and the spaces, if a line may start there.</param>
    public static bool StartsSentence(int last, int after) => last is '。' or '！' or '？' || (last is '.' or '!' or '?' && after is >= 'A' and <= 'Z');

    public static bool IsSpace(int character) => character is ' ' or '\t' or '\u3000';

    /// <summary>Characters that fill a square, with which a line may begin and end anywhere.</summary>
    public static bool IsWide(int character) => character is
        >= 0x2E80 and <= 0xA4CF or >= 0xAC00 and <= 0xD7A3 or >= 0xF900 and <= 0xFAFF or >= 0xFE30 and <= 0xFE4F
        or >= 0xFF00 and <= 0xFFEF or >= 0x1F000 and <= 0x3FFFF;

    /// <summary>A run of these is one word; the middle dot, which parts such words, is none of them.</summary>
    public static bool IsKatakana(int character) => character is (>= 'ァ' and <= 'ヺ') or 'ー';

    /// <summary>Behind katakana these are never the ending of the word; behind kanji "は" alone is safe.</summary>
    private static bool IsParticle(int earlier, int character) => character switch
    {
        'は' => IsKanji(earlier) || IsKatakana(earlier),
        'が' or 'に' or 'と' or 'も' => IsKatakana(earlier),
        _ => false,
    };

    private static bool IsKanji(int character) => character is (>= 0x4E00 and <= 0x9FFF) or '々';

    private static bool IsHiragana(int character) => character is >= 'ぁ' and <= 'ゖ';

    private static bool IsIn(SearchValues<char> set, int character) => character <= char.MaxValue && set.Contains((char)character);

    /// <summary>Marks that stand on the character before them.</summary>
    private static bool IsMark(int character) => character is >= 0x300 and <= 0x36F or 0x3099 or 0x309A;
}
