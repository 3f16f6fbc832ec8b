namespace Game.Skills;

/// <summary>Whether a skill is one that every unit has, or the card's own.</summary>
public enum SkillCategory
{
    None = 0,
    Basic = 1,
    Special = 2,
}
