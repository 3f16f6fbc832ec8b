/*
 * Passes a card or shield that has the skill type of a toggle that is on. The inherited filter
 * calls the overload for the item's kind, and both translate the toggle's category through one
 * shared table.
 */
using Game.Cards;
using Game.Skills;

namespace Game.CardFilter;

public sealed class UIFilterSkillType : UIToggleFilterBase
{
    protected override bool executeToggleFilter(ICard card, ToggleFilter toggle) => card.HasSkillType(GetSkillType(toggle));

    protected override bool executeToggleFilter(IShield shield, ToggleFilter toggle) => shield.HasSkillType(GetSkillType(toggle));

    /// <summary>
    /// SkillType_Shield stands for SkillType.Break, so the names do not match throughout. A
    /// category without a row here becomes None.
    /// </summary>
    private static SkillType GetSkillType(ToggleFilter toggle) => toggle.Category switch
    {
        FilterCategory.SkillType_Action => SkillType.Action,
        FilterCategory.SkillType_Close => SkillType.Close,
        FilterCategory.SkillType_Auto => SkillType.Auto,
        FilterCategory.SkillType_Start => SkillType.Start,
        FilterCategory.SkillType_Counter => SkillType.Counter,
        FilterCategory.SkillType_Shield => SkillType.Break,
        FilterCategory.SkillType_Open => SkillType.Open,
        FilterCategory.SkillType_Text => SkillType.Text,
        _ => SkillType.None,
    };
}
