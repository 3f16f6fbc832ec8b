namespace Game.Skills;

/// <summary>When a skill takes effect.</summary>
public enum SkillType
{
    Open = 1,
    Start = 2,
    Auto = 3,
    Action = 4,
    Break = 5,
    Counter = 6,
    Close = 7,
    Text = 99,
    None = 100,
}
