namespace Requests;

/// <summary>How far an effect reaches.</summary>
public enum SkillEffectGenre
{
    Unit = 0,
    All = 1,
    Surround = 2,
}
