using Engine;
using Game.Cards;

namespace Game.Battle;

/// <summary>Explains a skill during a battle.</summary>
public sealed class BattleSkillDetailElement : CardDetailSkill
{
    [Fill] private SceneObject? activeGameObject;

    /// <summary>Marks the skill as one that is at work.</summary>
    public void SetActiveSkill(bool isActive) => activeGameObject?.SetActive(isActive);
}
