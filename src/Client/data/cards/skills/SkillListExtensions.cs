namespace Game.Skills;

/// <summary>What the filters of the collection ask of the skills of cards and shields.</summary>
internal static class SkillListExtensions
{
    /// <summary>Whether one of the card's own skills is of that type.</summary>
    public static bool HasSkillType(this IEnumerable<Skill?> skills, SkillType type) =>
        skills.Any(skill => skill?.Category == SkillCategory.Special && skill.Type == type);

    /// <summary>Whether the script of one of the card's own skills, or of any, matches a pattern.</summary>
    public static bool HasSkillEffect(this Skill?[] skills, string pattern, bool searchAllCategory)
    {
        foreach (var skill in skills)
        {
            if (skill is not null && (searchAllCategory || skill.Category == SkillCategory.Special) && skill.Matches(pattern))
                return true;
        }

        return false;
    }
}
