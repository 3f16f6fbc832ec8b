using Server.Battle.Scripts;

namespace Server.Battle.Rules;

/// <summary>A skill that is due or at work.</summary>
/// <param name="Owner">The index of its card in the deck, or of its shield in the row.</param>
/// <param name="Attacker">For a counter: the index of the enemy's card that has acted.</param>
internal sealed record SkillUse(int Side, int Owner, Skill Skill, int Attacker = -1)
{
    public bool IsOfShield => Skill.Type == SkillType.Break;
}
