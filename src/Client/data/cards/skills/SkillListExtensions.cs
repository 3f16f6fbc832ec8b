using System.Text.RegularExpressions;

namespace Game.Skills;

/// <summary>What the filters of the collection ask of the skills of cards and shields.</summary>
internal static class SkillListExtensions
{
    /// <summary>A player's text must not keep the game waiting, whatever pattern it makes.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMilliseconds(100);

    /// <summary>Many cards share a script, and the filters have few patterns.</summary>
    private static readonly Dictionary<(string Script, string Pattern), bool> verdicts = [];

    /// <summary>Whether one of the card's own skills is of that type.</summary>
    public static bool HasSkillType(this IEnumerable<Skill?> skills, SkillType type) =>
        skills.Any(skill => skill?.Category == SkillCategory.Special && skill.Type == type);

    /// <summary>Whether a script matches a pattern; one that is no pattern matches nothing.</summary>
    public static bool HasSkillEffect(this IReadOnlyList<Skill?> skills, string pattern, bool searchAllCategory)
    {
        for (var i = 0; i < skills.Count; i++)
        {
            if (skills[i] is { Script: { } script } skill && (searchAllCategory || skill.Category == SkillCategory.Special) && Matches(script, pattern))
                return true;
        }

        return false;
    }

    private static bool Matches(string script, string pattern)
    {
        if (verdicts.TryGetValue((script, pattern), out var isMatch))
            return isMatch;
        try
        {
            return verdicts[(script, pattern)] = Regex.IsMatch(script, pattern, RegexOptions.CultureInvariant, Patience);
        }
        catch (Exception error) when (error is RegexParseException or RegexMatchTimeoutException)
        {
            return false;
        }
    }
}
