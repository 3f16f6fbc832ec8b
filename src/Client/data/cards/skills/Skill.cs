namespace Game.Skills;

/// <summary>A skill in its slot on a card or shield. It never changes, so cards may share it.</summary>
public sealed class Skill(SkillData skillData, SkillCategory category, SkillIndexName indexName)
{
    public int Id => skillData.Id;

    public string Name => skillData.Name;

    public string Description => skillData.Description;

    public SkillType Type => skillData.Type;

    /// <summary>The SP that it takes.</summary>
    public int Cost => skillData.Cost;

    public string? Script => skillData.Script;

    public SkillCategory Category => category;

    public SkillIndexName IndexName => indexName;
}
