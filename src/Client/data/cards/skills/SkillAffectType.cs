namespace Game.Skills;

/// <summary>How a skill changes a value.</summary>
public enum SkillAffectType
{
    Add = 0,
    Substract = 1,
    Substitute = 2,
    Multiply = 3,
    Divide = 4,
}
