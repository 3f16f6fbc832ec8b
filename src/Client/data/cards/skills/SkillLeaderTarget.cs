namespace Game.Skills;

/// <summary>What a skill changes on a leader.</summary>
public enum SkillLeaderTarget
{
    SP = 0,
    NextSP = 1,
    Life = 2,
    ElementLevel = 3,
    Variable = 4,
}
