using Game.Cards;
using Requests;

namespace Game.Battle;

/// <summary>Writes what the server says of a unit into its card.</summary>
internal static class CardValues
{
    public static void SetParameters(this ICard unit, CardStatusData status)
    {
        unit.SetCardData("hp", status.Hp);
        unit.SetCardData("at", status.Atk);
        unit.SetCardData("df", status.Def);
        unit.SetCardData("agi", status.Agi);
        unit.SetCardData("rng", status.Range);

        // Last, since it also limits the HP.
        unit.SetCardData("max_Hp", status.MaxHp);
    }

    /// <summary>The parameters, the level and the flags.</summary>
    public static void SetStatus(this ICard unit, CardStatusData status)
    {
        unit.SetParameters(status);
        unit.SetCardData("level", status.Level);
        unit.SetCardData("is_ranked_up", status.IsRankUp);
        unit.SetCardData("is_action_end", status.IsActionEnd);
        unit.SetCardData("is_awake", status.IsAwake);
        unit.SetCardData("is_invalid_skill", status.IsInvalidSkill);
        unit.SetCardData("is_invalid_attack", status.IsInvalidAttack);
    }
}
