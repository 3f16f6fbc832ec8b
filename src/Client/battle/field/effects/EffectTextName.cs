/*
 * Builds a format string from what a skill changed and whether for good or ill: a label, a sign,
 * then a "{0}" left for the amount.
 */
using Engine;
using Game.Skills;

namespace Game.Battle;

/// <summary>The words with which a unit tells what a skill has changed.</summary>
public static class EffectTextName
{
    /// <summary>A text with "{0}" for the amount, such as "HP-{0}".</summary>
    public static string Get(SkillAffectTarget target, SKillCondition condition)
    {
        // Other conditions give no sign, so the amount follows the label directly.
        var sign = condition switch
        {
            SKillCondition.Good => "+",
            SKillCondition.Bad => "-",
            _ => "",
        };
        // The suffix joins whichever arm is chosen: Level with Bad gives "Level-{0}", Rank with
        // Good just "Rank{0}", an unlisted target a bare "{0}".
        return target switch
        {
            SkillAffectTarget.HP => Localization.Get("Common/common_48") + sign,
            SkillAffectTarget.MaxHP => Localization.Get("Common/common_188") + sign,
            SkillAffectTarget.At => Localization.Get("Common/common_49") + sign,
            SkillAffectTarget.Df => Localization.Get("Common/common_50") + sign,
            SkillAffectTarget.Agi => Localization.Get("Common/common_52") + sign,
            SkillAffectTarget.Rng => Localization.Get("Common/common_51") + sign,
            SkillAffectTarget.Level => "Level" + sign,
            SkillAffectTarget.Rank => "Rank",
            SkillAffectTarget.Status => "Status",
            _ => "",
        } + "{0}";
    }
}
