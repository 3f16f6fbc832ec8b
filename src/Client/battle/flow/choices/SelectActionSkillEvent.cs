using Game.Cards;
using Game.Skills;

namespace Game.Battle;

/// <summary>The player has chosen what a unit does.</summary>
public sealed class SelectActionSkillEvent(ICard card, Skill skill) : BattleEventBase
{
    public ICard Card => card;

    public Skill Skill => skill;
}
