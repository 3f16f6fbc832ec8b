using Game.Cards;
using Game.Skills;
using Requests;

namespace Game.Battle;

/// <summary>One thing that the acting unit may do.</summary>
/// <param name="Skill">The skill.</param>
/// <param name="SelectData">What the server has said about it.</param>
/// <param name="SelectCallback">Chooses it.</param>
public sealed record ActionSkillSelectData(Skill Skill, ActionSKillSelectableData SelectData, Action<Skill> SelectCallback)
{
    public ActionSkillTargetData[] Targets => SelectData.Target ?? [];

    /// <summary>Whether it needs explaining; all units have the basic skills.</summary>
    public bool IsInfoButton => Skill.Category == SkillCategory.Special;

    /// <summary>Null when the card has no such skill.</summary>
    public static ActionSkillSelectData? Create(ICard card, ActionSKillSelectableData selectData, Action<Skill> callback) =>
        card.GetSkillById(selectData.SkillId) is { } skill ? new ActionSkillSelectData(skill, selectData, callback) : null;
}
