namespace Game.Skills;

/// <summary>The slot that a skill fills on its card.</summary>
public enum SkillIndexName
{
    Attack = 0,
    Rest = 1,
    Move = 2,
    ShieldBreak = 3,
    LeaderBreak = 4,
    Skill1 = 5,
    Skill2 = 6,
    Skill3 = 7,
    Skill4 = 8,
    Rankup = 9,
}
