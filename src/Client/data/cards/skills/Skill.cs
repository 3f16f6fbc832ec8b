using System.Text.RegularExpressions;

namespace Game.Skills;

/// <summary>A skill in its slot on a card or shield. It never changes, so cards may share it.</summary>
public sealed class Skill(SkillData skillData, SkillCategory category, SkillIndexName indexName)
{
    /// <summary>No pattern may keep the game waiting.</summary>
    private static readonly TimeSpan matchTimeout = TimeSpan.FromMilliseconds(100);

    /// <summary>The filters have few patterns, and try each on every card that has this skill.</summary>
    private (string Pattern, bool IsMatch)[] tried = [];

    public int Id => skillData.Id;

    public string Name => skillData.Name;

    public string Description => skillData.Description;

    public SkillType Type => skillData.Type;

    /// <summary>The SP that it takes.</summary>
    public int Cost => skillData.Cost;

    public string? Script => skillData.Script;

    public SkillCategory Category => category;

    public SkillIndexName IndexName => indexName;

    /// <summary>Whether a regular expression finds something in the script; a malformed one finds nothing.</summary>
    public bool Matches(string pattern)
    {
        if (Script is null)
            return false;
        foreach (var known in tried)
        {
            if (known.Pattern == pattern)
                return known.IsMatch;
        }

        try
        {
            tried = [.. tried, (pattern, Regex.IsMatch(Script, pattern, RegexOptions.CultureInvariant, matchTimeout))];
            return tried[^1].IsMatch;
        }
        catch (Exception error) when (error is RegexParseException or RegexMatchTimeoutException)
        {
            return false;
        }
    }
}
