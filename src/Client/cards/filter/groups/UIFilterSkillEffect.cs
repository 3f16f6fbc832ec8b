/*
 * Turns each toggle's category into a regular expression and asks the card or shield whether a
 * skill matches it. A category without a pattern lets everything pass.
 */
using Game.Cards;

namespace Game.CardFilter;

/// <summary>Finds what skills do by patterns in their scripts.</summary>
public sealed class UIFilterSkillEffect : UIToggleFilterBase
{
    /// <summary>
    /// Rank-up is read from the card's own data, as it has no script pattern.
    /// </summary>
    protected override bool executeToggleFilter(ICard card, ToggleFilter toggle) => toggle.Category == FilterCategory.SkillEffect_RankUp
        ? card.RankupElementLevel is not null
        : GetRegexStrings(toggle) is not { } pattern || card.HasSkillEffect(pattern, isSearchAllCategory(toggle));

    protected override bool executeToggleFilter(IShield shield, ToggleFilter toggle) =>
        GetRegexStrings(toggle) is not { } pattern || shield.HasSkillEffect(pattern, isSearchAllCategory(toggle));

    /// <summary>
    /// The delimiters belong to the patterns and keep codes apart: "/e1/" does not match inside
    /// "/e1101/". Where a code may also end the script or stand before a semicolon, the endings are
    /// spelled out, as in "e201$|e201;|e201/". Null means that there is nothing to search for.
    /// </summary>
    private static string? GetRegexStrings(ToggleFilter toggle) => toggle.Category switch
    {
        FilterCategory.SkillEffect_HealHP => "/e1101/|/e202/",
        FilterCategory.SkillEffect_Damage => "/e1/",
        FilterCategory.SkillEffect_GainSP => @"(t4|;t4|t5|;t5).+f\(0\).+e51",
        FilterCategory.SkillEffect_ReduceSP => @"(t4|;t4|t5|;t5).+f\(1\).+e52",
        FilterCategory.SkillEffect_Revival => "/(e201$|e201;|e201/)",
        FilterCategory.SkillEffect_CardBack => "(^t1|;t1)/.+/(e40$|e40;|e40/)",
        FilterCategory.SkillEffect_DeckBroken => @"(^t2|;t2)/f\(1,.+\)/((e41$|e41;|e41/)|(e42$|e42;|e42/))",
        FilterCategory.SkillEffect_TrueDamage => @"/f\((200,|201,|2031,|1,|203,).+\)/e1102/",
        _ => null,
    };

    /// <summary>A unit's plain attack may pierce too.</summary>
    private static bool isSearchAllCategory(ToggleFilter toggle) => toggle.Category == FilterCategory.SkillEffect_TrueDamage;
}
