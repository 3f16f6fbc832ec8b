namespace Game.Skills;

/// <summary>What a skill changes on a unit.</summary>
public enum SkillAffectTarget
{
    HP = 0,
    MaxHP = 1,
    At = 2,
    Df = 3,
    Agi = 4,
    Rng = 5,
    Level = 6,
    Rank = 7,
    Status = 8,
}
