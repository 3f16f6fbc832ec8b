/*
 * Numbers the status effects in a skill's result; an unset value is None.
 */
namespace Requests;

public enum SkillResultStatusEffectType
{
    None = 0,
    InvalidAttack = 1,
    Awake = 2,
    InvalidSkill = 3,
}
