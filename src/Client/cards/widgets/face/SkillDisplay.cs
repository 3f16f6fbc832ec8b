using Engine;
using Game.Skills;

namespace Game.Cards;

/// <summary>A row of a <see cref="SkillDisplayController"/>; the <see cref="CardDetailSkill"/> on its object does the writing.</summary>
public sealed class SkillDisplay : Component
{
    private CardDetailSkill skillDisplay;

    public void Display(Skill skill) => skillDisplay.SetSkillText(skill);

    protected override void OnCreated() => skillDisplay = GetComponent<CardDetailSkill>()!;
}
