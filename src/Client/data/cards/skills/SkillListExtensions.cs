using System.Text.RegularExpressions;

namespace Game.Skills;

/// <summary>What the filters of the collection ask of the skills of cards and shields.</summary>
internal static class SkillListExtensions
{
    /// <summary>A player's text must not keep the game waiting, whatever pattern it makes.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMilliseconds(100);

    /// <summary>Whether one of the card's own skills is of that type.</summary>
    public static bool HasSkillType(this IEnumerable<Skill?> skills, SkillType type) =>
        skills.Any(skill => skill?.Category == SkillCategory.Special && skill.Type == type);

    /// <summary>Whether a script matches a pattern; one that is no pattern matches nothing.</summary>
    public static bool HasSkillEffect(this IEnumerable<Skill?> skills, string pattern, bool searchAllCategory)
    {
        try
        {
            return skills.Any(skill => skill is { Script: not null }
                && (searchAllCategory || skill.Category == SkillCategory.Special)
                && Regex.IsMatch(skill.Script, pattern, RegexOptions.CultureInvariant, Patience));
        }
        catch (Exception error) when (error is RegexParseException or RegexMatchTimeoutException)
        {
            return false;
        }
    }
}
