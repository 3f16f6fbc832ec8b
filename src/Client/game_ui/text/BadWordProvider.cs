using System.Text.RegularExpressions;
using Engine;

/// <summary>
/// Puts asterisks over what has no place in a text that others read. It knows the words that its sources have when it is switched on.
/// A word of Latin letters counts only where it stands by itself; hiragana and katakana are the same to it.
/// </summary>
public sealed partial class BadWordProvider : Component
{
    /// <summary>What may stand between the letters of a Latin word that somebody wants to hide. Apostrophes and blanks are part of honest English: "who're", "it's hit".</summary>
    private const string LatinDisguise = @"[\p{P}\p{S}-['’]]*";

    private const string JapaneseDisguise = @"[\p{P}\p{S}\s]*";

    private Regex? words;
    private Regex? disguisedWords;

    [Fill]
    public List<BadWordSource> Sources { get; set; } = [];

    /// <summary>Whether words count only as they are listed; else also with signs between their letters.</summary>
    public bool IsSimple { get; set; }

    /// <summary>Replaces the words of the sources.</summary>
    public string ReplaceBadWords(string text) => Mask(text, IsSimple ? words : disguisedWords);

    /// <summary>Replaces these and other nuisances: web addresses, shouting, and long rows of marks.</summary>
    public string ReplaceAll(string text) => Mask(ReplaceBadWords(text), Nuisances());

    protected override void OnEnabled()
    {
        var all = Sources.SelectMany(source => source.Words).Where(word => word.Length > 0).Distinct().ToList();
        words = Combine(all, "", "");
        disguisedWords = Combine(all, LatinDisguise, JapaneseDisguise);
    }

    private static Regex? Combine(List<string> all, string latinGap, string japaneseGap)
    {
        if (all.Count == 0)
            return null;
        var patterns = all.Select(word =>
        {
            var letters = GameUtility.ToKatakana(word).EnumerateRunes().Select(rune => Regex.Escape(rune.ToString()));
            return word.All(char.IsAscii) ? $"(?<![a-z]){string.Join(latinGap, letters)}(?![a-z])" : string.Join(japaneseGap, letters);
        });
        return new Regex(string.Join('|', patterns), RegexOptions.IgnoreCase | RegexOptions.CultureInvariant);
    }

    private static string Mask(string text, Regex? unwanted)
    {
        if (unwanted is null)
            return text;
        var masked = text.ToCharArray();
        foreach (var match in unwanted.EnumerateMatches(GameUtility.ToKatakana(text)))
            masked.AsSpan(match.Index, match.Length).Fill('*');
        return new string(masked);
    }

    [GeneratedRegex(@"https?://\S*|(?<![a-z0-9.-])[a-z0-9-]+(\.[a-z0-9-]+)*\.(com|net|org|info|biz|io|me|tv|xyz|jp)(?![a-z0-9])|(?-i:[A-Z]{16,})|[!?.,]{12,}", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex Nuisances();
}
