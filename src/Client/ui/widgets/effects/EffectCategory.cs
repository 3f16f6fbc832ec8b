/*
 * Selects an effect's name prefix and cache; both skill values share skill.
 */
namespace Brannock.Effect;

public enum EffectCategory
{
    Default = 0,
    Skill = 1,
    TutorialSkill = 2,
    Gacha = 3,
}
